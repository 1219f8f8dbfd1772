/*
 * Checks how a traced row of letters is matched with the words of a level and with bonus words.
 * WordChecks returns the word with a flag that says whether it had been found before, and reports
 * to an IWordRecorder. The Recorder at the end writes these reports down in order, so the tests
 * see what was recorded and when it was saved. xUnit makes a new object for each case, so both
 * lists start empty.
 */
namespace Fernhollow.Game.Tests.Levels;

public class WordChecksTests
{
    private readonly Recorder _recorder = new();
    private readonly List<string> _found = [];

    [Theory]
    [InlineData("CAT")]
    [InlineData("TAC")]
    [InlineData(" cat ")]
    public void A_word_is_found_both_ways_and_recorded_once(string traced)
    {
        var checks = new WordChecks(_recorder);
        // TAC is CAT traced backwards, and spaces and case don't matter. The second call finds the
        // word in the shared list, so it gives true and adds no note.
        Assert.Equal(("CAT", false), checks.OnWordSelected(traced, ["SUN", "CAT"], _found, _ => 3));
        Assert.Equal(("CAT", true), checks.OnWordSelected(traced, ["SUN", "CAT"], _found, _ => 3));
        Assert.Equal(["word CAT 3", "save"], _recorder.Notes);
    }

    [Fact]
    public void A_word_that_is_listed_twice_is_found_twice_at_once()
    {
        // Sun and SUN are the same word, so one trace finds both entries. Otherwise the level
        // would wait for a word that can't be found again.
        Assert.Equal(("SUN", false), new WordChecks(_recorder).OnWordSelected("NUS", ["SUN", "CAT", "Sun"], _found, _ => -1));
        Assert.Equal(["SUN", "SUN"], _found);
    }

    [Fact]
    public void Bonus_words_come_from_the_level_and_then_from_the_language()
    {
        var checks = new WordChecks(_recorder);
        // A word of the level's own list goes straight to the record, without being noted as
        // invalid first.
        Assert.Equal(("OWL", false), checks.OnExtraWordSelected("LWO", ["OWL"], _found));
        Assert.Equal(("OWL", true), checks.OnExtraWordSelected("LWO", ["OWL"], _found));
        // TAR is not in the level's list, so it is noted as invalid before the language is asked.
        // RAT would be a bonus word as well, but the traced direction comes first.
        Assert.Equal(("TAR", false), checks.OnExtraWordSelected("TAR", [], _found));
        Assert.Equal(("FOX", false), checks.OnExtraWordSelected("XOF", [], _found));
        // The recorder knows OX, so it is refused for having just two letters.
        Assert.Equal(("", false), checks.OnExtraWordSelected("OX", [], _found));
        // Once time has stopped, nothing is looked up or noted. RAT would otherwise be TAR
        // backwards, which has been found.
        _recorder.IsTimeRunning = false;
        Assert.Equal(("", false), checks.OnExtraWordSelected("RAT", [], _found));
        Assert.Equal(["extra OWL", "save", "invalid TAR", "extra TAR", "save", "invalid XOF", "extra FOX", "save", "invalid OX"], _recorder.Notes);
    }

    [Fact]
    public void A_bonus_word_counts_once_however_its_letters_are_written()
    {
        var checks = new WordChecks(_recorder);
        // The callback puts the word in the list as it was traced. Later traces return that first
        // spelling, and TAR counts as Rat backwards although it is a bonus word too.
        Assert.Equal(("Rat", false), checks.OnExtraWordSelected("Rat", [], _found, _found.Add));
        Assert.Equal(("Rat", true), checks.OnExtraWordSelected("rAT", [], _found, _found.Add));
        Assert.Equal(("Rat", true), checks.OnExtraWordSelected("TAR", [], _found, _found.Add));
    }

    [Fact]
    public void Words_of_a_saying_are_shown_or_to_be_found()
    {
        // A word is prefilled if the saying has it but it is not among the words to find. Case is
        // ignored.
        Assert.True(WordChecks.IsPrefilledWord(["The", "owl"], ["owl"], "THE"));
        Assert.False(WordChecks.IsPrefilledWord(["The", "owl"], ["owl"], "OWL"));
        Assert.Equal("life", WordChecks.GetSpecialWord([("life.", "life")], "LIFE.").SearchableForm);
        // A level without special words may pass null here and gets false.
        Assert.False(WordChecks.IsSpecialWord(null, "life."));
    }

    private sealed class Recorder : IWordRecorder
    {
        public List<string> Notes { get; } = [];
        public bool IsTimeRunning { get; set; } = true;
        /// <summary>
        /// OX is in the list so that a refusal of it can come from WordChecks alone.
        /// </summary>
        public bool IsExtraWord(string word) => word.ToUpperInvariant() is "RAT" or "TAR" or "FOX" or "OX";
        public void AddWordToRecord(string word, int direction) => Notes.Add($"word {word} {direction}");
        public void AddExtraWordToRecord(string word) => Notes.Add($"extra {word}");
        public void AddInvalidWordToRecord(string word) => Notes.Add($"invalid {word}");
        public void SaveGame() => Notes.Add("save");
    }
}
