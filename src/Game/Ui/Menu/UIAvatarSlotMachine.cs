namespace Tallowmere;

/// <summary>
/// A window on a reel of avatars. Standing still it shows the next one, which colours from below as its words are found. When one is won
/// its colour fills up, it shines, and the reel rolls on to the next.
/// </summary>
public sealed partial class UIAvatarSlotMachine : Component
{
    /// <summary>The number in the line about the next avatar.</summary>
    private const int ColoredWord = 3;

    private const float _UnlockStartDelay = 0.2f;
    private const float _UnlockSpeed = 0.3f;
    private const float _UnlockDelay = 0.25f;

    /// <summary>Says how far it is to the next avatar.</summary>
    public static string WordsToGo(string color) => Utilities.FormatWordAtIndexWithTag(
        LocalizationManager.Instance.GetTextValue(
            LocalizationKeyEnum.AVATAR_UNLOCK, AvatarStore.Instance.GetCurrentRequiredWords() - Vor.AvatarData.WordsFoundForCurrentReward, GameWord.BrainToken),
        ColoredWord, $"<b><color={color}>", "</color></b>");

    /// <summary>The one that comes next.</summary>
    public void SetupStatic()
    {
        var avatars = Vor.AvatarData;
        var needed = AvatarStore.Instance.GetCurrentRequiredWords();
        SetupMainImage(AvatarStore.GetSprite(avatars.NextAvatarReward));
        SetProgress(needed < 1 ? 0 : (float)avatars.WordsFoundForCurrentReward / needed);
    }

    /// <summary>The one that the player wears, when there is none to win.</summary>
    public void SetupCurrentAvatarStatic()
    {
        SetupMainImage(AvatarStore.GetSprite(Vor.AvatarData.CurrentAvatar));
        SetProgress(1);
    }

    /// <summary>Shows that an avatar was won, and turns to the next one unless too few are left.</summary>
    public void RunAnimation(AvatarEnum won, Action finished)
    {
        var picture = AvatarStore.GetSprite(won);
        var others = AvatarStore.HasInstance ? AvatarStore.Instance.GetAllWinnableAvatares() : [];
        Utilities.Shuffle(others);
        _reel = [picture ?? "", .. others.GetRange(0, Math.Min(LongestReel, others.Count)).ConvertAll(static avatar => AvatarStore.GetSprite(avatar) ?? "")];
        SetupMainImage(picture);
        SetProgress(0);
        Run(Reveal(spins: others.Count > 1, finished));
    }

    /// <summary>The reel will stop at this avatar, which has all its words still to come.</summary>
    public void TurnTo(string? picture)
    {
        _main = picture ?? "";
        SetProgress(0);
    }

    private void SetupMainImage(string? picture)
    {
        _main = picture ?? "";
        ShowReel(0);
    }

    /// <summary>How much of the avatar is coloured.</summary>
    private void SetProgress(float value) => _UnlockFill.Amount = value;

    private IEnumerator<Wait> Reveal(bool spins, Action finished)
    {
        yield return Wait.Seconds(_UnlockStartDelay);
        App.Tweens.Value(0, 1, _UnlockSpeed, SetProgress).Ease(Eases.Linear).On(_UnlockFill, "Amount");
        yield return Wait.Seconds(_UnlockSpeed);
        _UnlockEffect.Play();
        yield return Wait.Seconds(_UnlockDelay);
        _AnimationHelper.PlayClip(UnlockClip);
        yield return Wait.Seconds(_AnimationHelper.GetCurrentClipLength());
        if (spins)
        {
            _AnimationHelper.PlayClip(SlotsClip);
            yield return Wait.Seconds(_AnimationHelper.GetCurrentClipLength());
        }
        finished();
    }
}
