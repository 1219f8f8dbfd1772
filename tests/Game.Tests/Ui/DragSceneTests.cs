using System.IO;
using Fernhollow.Gallery;
using Tallowmere.DraggableGame;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Words to drag in the gallery, where no game keeps count.</summary>
public sealed class DragSceneTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private Tallowmere.Game? _game;
    private HeadlessHost _host = null!;

    private GameManager Scene => _host.App.Scenes.FindAll<GameManager>()[0];

    [Fact]
    public void One_saying_follows_the_other_and_the_next_one_is_remembered()
    {
        Open();
        var first = Read();
        var wrong = Scene.Words!.Chips.Find(static chip => chip.IsDistractor)!;
        Carry(wrong, Scene.Words.Gaps.Find(static gap => !gap.IsFilled)!);
        Assert.False(wrong.IsUsed);
        while (Scene.Words.Gaps.Find(static gap => !gap.IsFilled) is { } gap)
        {
            // Hints show a lot, but never all: each word has to be brought.
            Scene.RevealLettersHint(1);
            Assert.False(gap.IsFilled);
            Carry(Scene.Words.Chips.Find(chip => chip.Word == gap.Word && !chip.IsUsed)!, gap);
            Assert.True(gap.IsFilled);
        }
        _host.Advance(1);
        _host.Tap(_host.Find("NextButton")!);
        _host.Advance(1);
        var second = Read();
        Assert.NotEqual(first, second);

        Open();
        Assert.Equal(second, Read());
        Scene.EliminateDistractors(1);
        Assert.DoesNotContain(Scene.Words!.Chips, static chip => chip is { IsDistractor: true, IsUsed: false });
    }

    [Fact]
    public void Only_developers_have_a_shortcut_and_after_the_last_proverb_comes_the_first()
    {
        Open();
        Scene.Initialize(ContentType.Idioms);
        var first = Read();
        Scene.HasShortcut = false;
        Solve();
        Assert.False(Scene.Words!.IsCompleted);
        Scene.HasShortcut = true;
        var all = new HashSet<string>();
        while (all.Add(Read()))
        {
            Solve();
            Assert.True(Scene.Words.IsCompleted);
            Scene.RestartGame();
        }
        Assert.Equal(first, Read());
        Assert.Equal(QuoteData.ReadTable(_host.App.Content.Text("levels/en/proverbs.txt")!, ContentType.Idioms).Count, all.Count);

        void Solve()
        {
            _host.PressKey(new KeyPress(Key.E));
            _host.Advance(4);
        }
    }

    [Theory]
    [InlineData(ContentType.FamousQuotes, "\"Wait; then go.\";The Snail;On time", "Wait; then go.|The Snail|On time")]
    [InlineData(ContentType.FamousQuotes, "Wait.;__PROVERB__;On time", "Wait.||On time")]
    [InlineData(ContentType.FamousQuotes, "Wait.;On time", "")]
    [InlineData(ContentType.Idioms, "Wait.;On time", "Wait.||On time")]
    [InlineData(ContentType.Idioms, "Well-known.;On time\n \nWait.;On time", "Wait.||On time")]
    public void A_table_has_a_saying_a_line(ContentType type, string lines, string expected) =>
        Assert.Equal(expected, string.Join('\n', QuoteData.ReadTable($"header\n{lines}", type).ConvertAll(static it => $"{it.Quote}|{it.Author}|{it.Teaser}")));

    public void Dispose()
    {
        _game?.Dispose();
        _folder.Dispose();
    }

    private void Open()
    {
        _game?.Dispose();
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        _host = new HeadlessHost(_game.App, 540, 960);
        GalleryScene.Open(_game.App);
        _host.Advance(0.1);
        _host.Find("Drag")!.Get<Button>()!.Click();
        _host.Advance(0.5);
    }

    private string Read() => string.Join(' ', Scene.Words!.Gaps.ConvertAll(static gap => gap.Word));

    private void Carry(DragChip chip, DragGap gap)
    {
        var word = _host.App.Scenes.FindAll<WordBlock>().Find(block => block.Chip == chip)!;
        _host.Drag(word.Node.WorldRect.Center, _host.App.Scenes.FindAll<DropSlot>().Find(slot => slot.Gap == gap)!.Node.WorldRect.Center);
        _host.Advance(0.4);
    }
}
