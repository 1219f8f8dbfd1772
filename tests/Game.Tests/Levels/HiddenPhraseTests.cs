/*
 * Checks the daily phrase: which of its words are hidden, and how an entry is assigned, turned
 * into a level, paid for and used up. The constructor provides three phrases, of which one is too
 * short to play. Since the wall clock moves only when told to, the test decides when a new day
 * begins.
 */
using static Tallowmere.ZozeVezari.HiddenPhraseHandler;

namespace Fernhollow.Game.Tests.Levels;

public class HiddenPhraseTests : LevelDataTest
{
    public HiddenPhraseTests()
    {
        Write("en/phrases.txt", """
            id|phrase|who says it|theme|group
            1|Too few to hide.|The Owl|x|y
            2|A patient badger digs a warmer home for winter.|The Badger|x|y
            3|Little lamps make long roads feel short, friend.|The Firefly|x|y
            """);
        Vor.Initialize(autoRemoteFetch: false);
        PlayProgress.Source = new OneLevelDone();
        Vor.daily_challenge_quotes.is_available = true;
        Vor.daily_challenge_quotes.coins_on_complete = 25;
    }

    /// <summary>
    /// Chosen words have 4 to 6 letters. In the first phrase brown stands beside quick, and over
    /// beside jumps, so both are left out; fox and dog are too short. Punctuation behind a word
    /// stays with it.
    /// </summary>
    [Theory]
    [InlineData("The quick brown fox jumps over the lazy dog", "quick jumps lazy")]
    [InlineData("Don't read \"books, just life. And life again: books!", "read just again:")]
    [InlineData("(Walk) slow… walk here", "walk")]
    [InlineData("¿Sabes dónde duerme el viento?", "dónde viento?")]
    public void Hidden_words_have_the_right_length_and_never_stand_together(string phrase, string expected) =>
        Assert.Equal(expected, string.Join(' ', SelectHiddenWords(TokenizeQuote(phrase), 4, 6, 6)));

    [Fact]
    public void A_day_has_one_phrase_that_pays_once_and_never_comes_back()
    {
        var played = new HashSet<int>();
        for (var day = 0; day < 2; day++)
        {
            Assert.Equal(GameVariant.HiddenPhrase, GameVariantResolver.GetActiveDailyVariant());
            var entry = GetOrAssignTodayEntry()!;
            // Asking again on the same day must give the same entry and not use up another.
            Assert.Same(entry, GetOrAssignTodayEntry());
            Assert.True(played.Add(entry.ID));
            var level = BuildLevelFromEntry(entry)!;
            Assert.True(level.Words.Count >= 3);
            Assert.Equal(level.Board!.GridSize.x, level.Board.GridSize.y);

            Assert.Equal(25, TryCompleteTodayAndGrantReward());
            Assert.Equal(0, TryCompleteTodayAndGrantReward());
            Assert.Equal(DayState.CompletedToday, GetDayState());
            // Only the new day makes another phrase available, as today's is already completed.
            Wall.Advance(TimeSpan.FromDays(1));
        }
        // The one that is left has too few words.
        Assert.DoesNotContain(1, played);
        Assert.Equal(DayState.Unavailable, GetDayState());
        // With nothing left to play, the calls answer with null and 0 instead of failing.
        Assert.Null(GetOrAssignTodayEntry());
        Assert.Equal(0, TryCompleteTodayAndGrantReward());

        // Forgetting the played phrases makes one available at once, on the same day.
        DebugClearPlayedQuotes();
        Assert.Equal(DayState.Available, GetDayState());
    }
}
