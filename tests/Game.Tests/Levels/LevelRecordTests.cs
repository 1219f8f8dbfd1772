/*
 * Checks how a game record keeps words, failed tries, hints and play time. App.Step moves the time
 * on between two entries, which is how one word comes to be later than another. xUnit makes a new
 * object for each test, so _record starts out fresh.
 */
namespace Fernhollow.Game.Tests.Levels;

public class LevelRecordTests : GameTest
{
    private readonly GameInfoRecord _record = new();

    [Fact]
    public void Words_are_recorded_once_with_their_first_time_and_direction()
    {
        Assert.Equal(("", -1), (_record.GetLastWord(), _record.GetLastWordDirection()));
        // OWL and FOX come in at the same moment, and then the first of them is given as the last
        // word.
        _record.InitializeRecord(["OWL", "FOX"], ["ELM"]);
        Assert.Equal("OWL", _record.GetLastWord());
        App.Step();
        _record.AddWord("FERN", 2);
        App.Step();
        // OWL is already known, so it keeps its earlier time and FERN stays the last word.
        _record.AddWord("OWL", 5);
        _record.AddExtraWord("ELM");
        _record.UpdateRecordPoints();
        Assert.Equal(("FERN", 2, 4), (_record.GetLastWord(), _record.GetLastWordDirection(), _record.points));
        Assert.Equal(["OWL", "FOX", "ELM", "FERN"], _record.allWordsFound);
    }

    [Fact]
    public void Tries_are_counted_or_added_up()
    {
        _record.AddWord("OWL", 0);
        _record.AddInvalidWord("cat");
        _record.AddInvalidWord("dog");
        // A repeated try is listed once but counted again: cat, dog, cat gives two names and 3
        // tries.
        _record.AddInvalidWord("cat");
        Assert.Equal(("CAT,DOG", 3), (_record.GetInvalidWordsString(), _record.GetNumberOfTries()));
        _record.mode = GameMode.Draggable;
        Assert.Equal(0, _record.GetNumberOfTries());
    }

    [Fact]
    public void A_new_level_starts_with_nothing_used_and_no_time_passed()
    {
        _record.AddHintLetter();
        _record.AddHintRotate();
        _record.AddHintTile();
        _record.timer.Run();
        // 1.0625 is exact in binary, so this is 1062.5 ms without any error, and the half must not
        // be rounded up.
        App.Step(1.0625);
        Assert.Equal((1, 1, 1062), (_record.hintsUsed, _record.hintRotate, _record.GetTimeInMS()));
        _record.Reset();
        Assert.Equal((0, 0, 0, 0), (_record.hintsUsed, _record.hintRotate, _record.hintTile, _record.GetTimeInMS()));
    }
}
