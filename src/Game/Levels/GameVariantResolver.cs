namespace Tallowmere.ZozeVezari;

/// <summary>Decides which twist a level has: the first one in the list that suits it.</summary>
public static class GameVariantResolver
{
    private static readonly IGameVariant[] _Variants = [new HiddenPhraseVariant(), new AvatarWordsVariant(), new HiddenWordsVariant()];

    public static GameVariant GetActiveVariant(int level) =>
        Array.Find(_Variants, variant => variant.IsEligibleForLevel(level))?.VariantType ?? GameVariant.None;

    public static bool IsActive(GameVariant variant, int level) => variant == GetActiveVariant(level);

    /// <summary>The daily challenge is a phrase on days that have one to solve.</summary>
    public static GameVariant GetActiveDailyVariant() =>
        HiddenPhraseHandler.GetDayState() == HiddenPhraseHandler.DayState.Available ? GameVariant.HiddenPhrase : GameVariant.None;
}
