using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Tutorial;

/// <summary>A new player's first level, with the hand that shows it.</summary>
public sealed class FirstLevelTests : LevelTest
{
    private const OnBoardingManager.STEP_V2 First = OnBoardingManager.STEP_V2.Level01_SwipeWord;

    protected override bool ShowsBoard => true;

    protected override bool HasLessons => true;

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    [Fact]
    public void Four_words_teach_the_directions_and_no_other_is_taken_before_its_turn()
    {
        Start(1);
        var shown = new List<string>();
        for (var part = 0; part < 4; part++)
        {
            var (word, placement) = AwaitWord();
            Assert.Equal(word, placement.word);
            shown.Add($"{Math.Abs(placement.verticalDirection)}{placement.horizontalDirection}");
            foreach (var other in Board.wordPlacements.FindAll(it => it != placement && !Board.foundWords.Contains(it.word)))
                Draw(other);
            Assert.Equal(part, Board.foundWords.Count);
            Draw(placement);
            Assert.Contains(word, Board.foundWords);
        }
        Assert.Equal(["01", "11", "0-1", "10"], shown);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 6));
        Assert.True(Vor.UserData.OnBoardingSteps[(int)First] && !Tutorial.IsShowingStep());
        Assert.False(Host.Find("Shade")?.Opacity > 0);
    }

    [Fact]
    public void Who_leaves_in_the_middle_finds_the_level_as_it_was_without_the_hand()
    {
        Start(1);
        Draw(AwaitWord().Placement);
        AwaitWord();
        Restart();
        Start(1);
        Host.Advance(2);
        Assert.Equal((1, false, false), (Board.foundWords.Count, Tutorial.IsShowingStep(), Tutorial.IsStepDone(First)));
        foreach (var word in Board.wordPlacements.FindAll(word => !Board.foundWords.Contains(word.word)))
            Draw(word);
        Assert.True(Host.AdvanceUntil(() => Ends.Count == 1, 6));
    }

    [Theory]
    [InlineData(480, 1040)]
    [InlineData(540, 960)]
    [InlineData(600, 800)]
    [InlineData(1280, 800)]
    public void The_message_covers_neither_the_word_nor_the_list(int width, int height)
    {
        Start(1);
        Host.Resize(width, height);
        for (var part = 0; part < 4; part++)
        {
            var (_, placement) = AwaitWord();
            Host.Advance(1);
            var message = Host.Find("UIMessageScreen_OnBoarding/Window")!.WorldRect;
            Assert.True(Host.App.Screen.WindowRect.Contains(message.Min) && Host.App.Screen.WindowRect.Contains(message.Max));
            for (var i = 0; i < placement.word.Length; i++)
                Assert.False(message.Overlaps(LetterAt(placement.CellOf(i)).WorldRect));
            Assert.False(message.Overlaps(Host.Find("WordsToFind")!.WorldRect));
            Draw(placement);
        }
    }

    private (string Word, Board.WordPlacement Placement) AwaitWord()
    {
        Assert.True(Host.AdvanceUntil(IsAsked, 4));
        var (word, placement) = Tutorial.GetCurrentStepExpectedWord();
        return (word, placement!);

        static bool IsAsked() => Tutorial.IsShowingStep(First) && Tutorial.CanInteractWithGame() && !Board.foundWords.Contains(Tutorial.GetCurrentStepExpectedWord().Word);
    }

    private void Draw(Board.WordPlacement word)
    {
        Host.Drag(Place(word.startingPosition), Place(word.CellOf(word.word.Length - 1)));
        Host.Advance(0.1);

        Vector2 Place(Position cell) => LetterAt(cell).WorldRect.Center;
    }

    private Node LetterAt(Position cell) => Host.Find($"{cell.col},{cell.row}")!;
}
