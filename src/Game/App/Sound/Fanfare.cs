namespace Tallowmere;

/// <summary>Nothing is left to find: a short fanfare, whose last chord falls on the first beat of the music of victory.</summary>
internal static class Fanfare
{
    private const float Seconds = 0.667f;

    /// <summary>Runs beside whatever is seen. The page should not leave before it has ended, or there is no music.</summary>
    public static IEnumerator<Wait> Play()
    {
        AudioManager.PlaySFX(SFXKeysEnum.BoardFinish);
        yield return Wait.Seconds(Seconds);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Victory);
    }
}
