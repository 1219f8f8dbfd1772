/*
 * Shows one invitation full screen and reports a single answer: accepted or not. Build puts the
 * window together, hands over the callback and adds the way out; OnStart then runs Show, which
 * counts down twice, with the skip button appearing in between. The action button, the skip button
 * and the end of the second countdown all meet in Finish. That fades the screen, destroys it and
 * only then calls back.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>An invitation over the whole window. It can be skipped after some seconds, and goes away by itself after some more.</summary>
internal sealed class OfflineInterstitial : Component
{
    private const int TimeOnScreen = 10;
    private const float ShowSpeed = 0.35f;
    private const float HideSpeed = 0.2f;

    private Label _CountdownText = null!;
    private ProgressBar _SkipFill = null!;
    private Node _Countdown = null!;
    private TextButton _SkipButton = null!;
    private Action<bool> _OnFinish = null!;
    private bool _isOver;

    /// <param name="onFinish">Is called once, with whether the player has accepted.</param>
    public static OfflineInterstitial Build(Node parent, HouseInvitation invitation, Action<bool> onFinish)
    {
        var root = new Node(nameof(OfflineInterstitial), parent) { Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 40), Opacity = 0 }.Stretch();
        Kit.Woodland(root);
        Kit.Dim(root);
        var window = Kit.Slab(root, "Window").Sized(880, 0);
        window.Add<Column>(column => (column.Padding, column.Spacing) = (new Padding(60, 150, 60, 70), 40));
        window.Add<SizeFitter>(fitter => fitter.Height = true);
        var mascot = new Node("Mascot", window).At(0.5f, 1, 0, 20, new Vector2(0.5f)).Sized(260, 260);
        mascot.Add(new Picture("art/brain"));
        mascot.Add<LayoutElement>(element => element.IsIgnored = true);
        Kit.Tile(window, "Sign", invitation.Icon, invitation.Color, 130);
        Kit.Text(window, "Title", invitation.Title, 60, FontWeight.ExtraBold);
        Kit.Text(window, "Text", invitation.Text, 42, ink: Palette.SecondInk).Balanced = true;
        var action = Kit.TextButton(window, "Action", invitation.Action, ButtonColor.Green);
        // The callback is set while the component is added, before any button can reach Finish.
        // BuildWayOut comes later because it hangs its nodes on the component's Node.
        var ad = root.Add<OfflineInterstitial>(it => it._OnFinish = onFinish);
        action.AddOnClickListener(() => ad.Finish(isAccepted: true));
        ad.BuildWayOut();
        root.FadeTo(1, ShowSpeed);
        return ad;
    }

    protected override void OnStart() => Run(Show());

    private void BuildWayOut()
    {
        var corner = new Node("WayOut", Node).Stretch();
        corner.Add<SafeArea>();
        _SkipFill = Kit.Bar(corner, "Fill");
        _SkipFill.Node.At(0.5f, 0, 0, 70, new Vector2(0.5f)).Sized(360, 26);
        _CountdownText = Kit.OnScenery(corner, "Countdown", "", 56);
        _Countdown = _CountdownText.Node.At(0.5f, 0, 0, 150, new Vector2(0.5f)).Sized(200, 80);
        _SkipButton = Kit.TextButton(corner, "Skip", LocalizationKeyEnum.SKIP_AD, ButtonColor.White);
        _SkipButton.Node.At(0.5f, 0, 0, 180, new Vector2(0.5f)).Sized(360, 110).Active = false;
        _SkipButton.AddOnClickListener(() => Finish(isAccepted: false));
    }

    private IEnumerator<Wait> Show()
    {
        yield return Wait.For(CountDown());
        (_Countdown.Active, _SkipButton.Node.Active) = (false, true);
        // The same countdown fills the bar again from 0, now with the number hidden and the skip
        // button in its place. When it runs out, that counts as not accepted.
        yield return Wait.For(CountDown());
        Finish(isAccepted: false);
    }

    private IEnumerator<Wait> CountDown()
    {
        _SkipFill.Value = 0;
        // Counting from 10 to 0 with both ends makes eleven waits of a second, so the skip button
        // comes after about 11 seconds and the end after about 22.
        for (var left = TimeOnScreen; left >= 0; left--)
        {
            _CountdownText.Text = $"{left}";
            // The bar heads for 0 at 10 left, 0.1 at 9 and 1 at 0. Without the cast, whole-number
            // division would send it to 1 as soon as 9 are left.
            App.Tweens.To(() => _SkipFill.Value, 1 - left / (float)TimeOnScreen, 1, value => _SkipFill.Value = value).On(this);
            yield return Wait.Seconds(1);
        }
    }

    private void Finish(bool isAccepted)
    {
        // A second click, or the countdown ending during the fade, would otherwise call back twice
        // and make the game go on twice.
        if (_isOver)
            return;
        _isOver = true;
        Node.CatchesPointer = false;
        // OfflineAdsManager forgets this screen only in the callback, so no other invitation can
        // open over the fade.
        Node.FadeTo(0, HideSpeed).Then(() =>
        {
            Node.Destroy();
            _OnFinish(isAccepted);
        });
    }
}
