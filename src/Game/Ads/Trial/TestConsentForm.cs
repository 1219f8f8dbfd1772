/*
 * Asks one yes-or-no question on a page over the game, and hands the answer to the callback given
 * to Open.
 */
namespace Kestrelkit.Ads;

/// <summary>The question whether advertisements may follow the player's habits, with two answers and no other way out.</summary>
internal sealed class TestConsentForm : TestOverlay
{
    private Action<bool> _onAnswer = null!;

    public static void Open(Action<bool> onAnswer)
    {
        var (page, window) = Build(nameof(TestConsentForm), 910);
        Kit.Text(window, "Question", "May advertisements follow what you like?", 56, FontWeight.ExtraBold);
        Kit.Text(window, "Notice", "Nothing leaves this machine. The answer is kept in the player's settings.", 38, ink: Palette.SecondInk);
        page.Add<TestConsentForm>(form =>
        {
            form._onAnswer = onAnswer;
            Kit.TextButton(window, "Allow", "Allow").AddOnClickListener(() => form.Answer(true));
            Kit.TextButton(window, "Refuse", "Refuse", ButtonColor.White).AddOnClickListener(() => form.Answer(false));
        });
    }

    /// <summary>
    /// Finish acts once, so a second press during the fade changes nothing. The callback runs after
    /// the page is destroyed, and may open another.
    /// </summary>
    private void Answer(bool isAllowed) => Finish(() => _onAnswer(isAllowed));
}
