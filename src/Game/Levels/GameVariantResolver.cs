using Fernhollow.Engine;

namespace Tallowmere.ZozeVezari;

/// <summary>Decides which twist a level has. One level has one: words for avatars go before hidden letters.</summary>
public static class GameVariantResolver
{
    /// <summary>Says whether a level has words for avatars. The avatar store answers it; until then none has.</summary>
    public static Func<int, bool> HasAvatarWords
    {
        get => App.Current.Own<Home>().HasAvatarWords;
        set => App.Current.Own<Home>().HasAvatarWords = value;
    }

    public static GameVariant GetActiveVariant(int level)
    {
        if (HasAvatarWords(level))
            return GameVariant.XPWords;
        return HiddenCharactersHandler.DoesLevelHaveHiddenCharacters(level) ? GameVariant.HiddenWords : GameVariant.None;
    }

    public static bool IsActive(GameVariant variant, int level) => variant == GetActiveVariant(level);

    /// <summary>The daily challenge is a phrase on days that have one to solve.</summary>
    public static GameVariant GetActiveDailyVariant() =>
        HiddenPhraseHandler.GetDayState() == HiddenPhraseHandler.DayState.Available ? GameVariant.HiddenPhrase : GameVariant.None;

    private sealed class Home
    {
        public Func<int, bool> HasAvatarWords { get; set; } = _ => false;
    }
}
