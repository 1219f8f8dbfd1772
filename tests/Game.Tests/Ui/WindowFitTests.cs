/*
 * Opens the windows of the game in many languages and window shapes and measures whether their
 * texts still fit. Most tests gather what they find in a list and fail only at the end, so one run
 * names every bad place. Check does the measuring for whole trees of nodes, while the tests for
 * cheers, lists and the countdown have measures of their own. Windows are opened on top of the
 * home screen and taken away again, or given time to leave, before the next one comes.
 */
using System.Linq;
using Fernhollow.Gallery;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>Windows in a language half as long again, in every shape that a player may give the game.</summary>
public sealed class WindowFitTests : LevelTest
{
    /// <summary>Letters may get so much smaller than they were meant, and no more.</summary>
    private const float LeastShare = 0.75f;

    private static readonly UIScreen.ID[] Windows =
    [
        ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN, ScreenIDs.BACKGROUND_SELECTION_SCREEN, ScreenIDs.LEVELS_SCREEN, ScreenIDs.LANGUAGE_SCREEN,
        ScreenIDs.RATE_US_SCREEN, ScreenIDs.RATE_US_5STARS_SCREEN, ScreenIDs.LOGIN_SCREEN, ScreenIDs.BACKUP_SCREEN, ScreenIDs.REPORT_ERROR_SCREEN,
        ScreenIDs.COMPOUND_SCREEN, ScreenIDs.AVATAR_SELECTION_SCREEN, ScreenIDs.DICTIONARY_SCREEN, ScreenIDs.GAME_WORDS_SCREEN,
        ScreenIDs.MAP_SCREEN, new(nameof(UIHomeScreen)), new(nameof(UIHomeScreenV2)),
    ];

    private static readonly (int Width, int Height)[] Shapes = [(480, 1040), (540, 960), (600, 800), (1280, 800)];

    protected override bool ShowsBoard => true;

    [Fact]
    public void Every_text_has_room_in_a_long_language()
    {
        // The language has to be known to the app before it can be chosen.
        TrialLanguage.Add(Host.App);
        LocalizationManager.Instance.ChangeLanguage(TrialLanguage.Code);
        var problems = new List<string>();
        foreach (var window in Windows)
        {
            UIManager.Instance.QueuePush(window, instant: true);
            Host.Advance(0.2);
            foreach (var (width, height) in Shapes)
            {
                // The window stays open while its shape changes, so it must lay itself out again
                // and not only when it is opened.
                Host.Resize(width, height);
                Host.Advance(0.05);
                Check(UIManager.Instance.GetScreen(window)!.Node, $"{window} {width} × {height}", problems);
            }
            // Goes back to the home screen and leaves that one standing, so each window is opened
            // from the same place.
            UIManager.Instance.QueuePopTo(ScreenIDs.HOME_SCREEN, include: false, instant: true);
            Host.Advance(0.05);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void Every_wording_of_praise_has_room_in_every_language()
    {
        var texts = LocalizationManager.Instance;
        // The text is only there to open the window, and each wording replaces it below.
        var praise = new UIScreen.Data((Constants.DataEndGameMessage, new EndGameMessageData { MainLiteral = "…", ShowButton = true }));
        UIManager.Instance.QueuePush(ScreenIDs.END_GAME_MESSAGE_SCREEN, praise);
        Host.Advance(0.5);
        var label = UIManager.Instance.GetScreen(ScreenIDs.END_GAME_MESSAGE_SCREEN)!.Node.FindDeep("Main")!;
        var problems = new List<string>();
        foreach (var (code, language) in texts.Database.Localizations)
        {
            texts.ChangeLanguage(code);
            foreach (var group in MotivationalStringDatabase.Load(Host.App.Content).Strings)
            {
                // A key can have several wordings in a language, and each is tried, since a player
                // may meet any of them.
                foreach (var wording in group.Keys.SelectMany(language.GetWordings))
                {
                    // Written straight into the open label, which saves opening the window for
                    // each wording. The five digits make a filled-in number long.
                    label.Get<Label>()!.Text = texts.Fill(wording, "12345");
                    Check(label, code, problems);
                }
            }
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void The_longest_cheer_of_every_language_leaves_the_coins_in_sight()
    {
        // Half the width less what the coins take: 540 - 36 - 220 = 284, measured from the middle.
        const float coinsBegin = 1080 / 2f - 36 - 220;
        var texts = LocalizationManager.Instance;
        LocalizationKeyEnum[] cheers = [.. MotivationalStringDatabase.Load(Host.App.Content).ShortStrings.SelectMany(static group => group.Keys)];
        var problems = new List<string>();
        foreach (var code in texts.Database.Localizations.Keys)
        {
            texts.ChangeLanguage(code);
            // Longest by count of characters, not by measured width.
            var longest = cheers.MaxBy(key => texts.GetTextValue(key).Length);
            var praise = new EndGameMessageData { Short = longest, MainLiteral = "It takes a good while to read all of this, and the coins come in meanwhile." };
            UIManager.Instance.QueuePush(ScreenIDs.END_GAME_MESSAGE_SCREEN, new UIScreen.Data((Constants.DataEndGameMessage, praise)));
            Host.Advance(2.5);
            var cheer = UIManager.Instance.GetScreen(ScreenIDs.END_GAME_MESSAGE_SCREEN)!.Node.FindDeep("Short")!;
            // The scale counts too: a text 600 wide at a scale of 0.9 reaches 270 to each side and
            // still fits.
            var half = cheer.Get<Label>()!.TextSize.X * cheer.Scale.X / 2;
            // A width of 0 means that no cheer was there to measure, which must not pass as one
            // that fits.
            if (half is 0 or > coinsBegin)
                problems.Add($"{code}: '{texts.GetTextValue(longest)}' {half}");
            // Lets the message run out before the next language opens it again.
            Host.Advance(6);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void A_list_that_goes_on_ends_in_the_middle_of_something()
    {
        var problems = new List<string>();
        foreach (var (screen, name) in new[]
        {
            (ScreenIDs.SETTINGS_SCREEN, "View"), (ScreenIDs.LANGUAGE_SCREEN, "AllLanguages"), (ScreenIDs.BACKGROUND_SELECTION_SCREEN, "Backgrounds"),
            (ScreenIDs.LEVELS_SCREEN, "Chapters"),
        })
        {
            UIManager.Instance.QueuePush(screen, instant: true);
            // Somewhere among these, the edge would fall between two rows.
            for (var height = 700; height <= 960; height += 20)
            {
                Host.Resize(540, height);
                Host.Advance(0.1);
                var view = UIManager.Instance.GetScreen(screen)!.Node.FindDeep(name)!.Get<ScrollView>()!;
                var end = view.Node.WorldRect.Min.Y;
                // A list that cannot scroll has nothing below its edge to hint at, so only the
                // others are checked.
                if (view.Range.Y > 1 && !CutsSomething(view.Content, end))
                    problems.Add($"{screen} {height}");
            }
            UIManager.Instance.QueuePopTo(ScreenIDs.HOME_SCREEN, include: false, instant: true);
            Host.Advance(0.05);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));

        // Something has to show more than 20 above the edge and go on more than 10 below it. With
        // the edge at 100, a row from 85 to 125 counts, but one from 95 to 160 does not, as it
        // looks finished.
        static bool CutsSomething(Node node, float end) =>
            node.ActiveInTree && ((node.Get<Visual>() != null && node.WorldRect.Max.Y > end + 20 && node.WorldRect.Min.Y < end - 10)
                || Enumerable.Any(node.Children, child => CutsSomething(child, end)));
    }

    [Fact]
    public void A_countdown_keeps_its_letters_and_its_place_in_every_language()
    {
        var overlay = UICoinBoosterOverlay.Build(UIManager.Instance.Canvas);
        var time = overlay.Node.FindDeep("Time")!.Get<Label>()!;
        foreach (var code in LocalizationManager.Instance.Database.Localizations.Keys)
        {
            LocalizationManager.Instance.ChangeLanguage(code);
            // Each language sets its own beginning with the first time shown, and the other two
            // times must keep to it.
            float? begins = null;
            // The half seconds keep the 0.1 of waiting from crossing into another second. The last
            // time has one digit less in its minutes, which would shift a text that is merely
            // centred.
            foreach (var seconds in (double[])[49 * 60 + 58.5, 49 * 60 + 8.5, 8 * 60 + 8.5])
            {
                Vor.UserData.CoinBoosterDeadlineTicks = Host.App.Clock.Now.AddSeconds(seconds).Ticks;
                overlay.Show();
                Host.Advance(0.1);
                // The letters keep their full size and are not shrunk to fit.
                Assert.Equal(time.Size, time.FittedSize);
                begins ??= time.RectOf(0).X;
                Assert.Equal(begins.Value, time.RectOf(0).X, 0.5f);
            }
        }
    }

    /// <summary>
    /// Walks down the tree and adds a line for each label that shrank too far or runs over its
    /// node. A label meant to be 40 high may go down to 30.
    /// </summary>
    private static void Check(Node node, string where, List<string> problems)
    {
        // What is hidden is passed over with all that lies below it.
        if (!node.ActiveInTree)
            return;
        if (node.Get<Label>() is { Characters.Length: > 0 } label)
        {
            // Small overruns of 2 across and 6 in height are let through.
            if (label.FittedSize < label.Size * LeastShare || label.TextSize.X > node.Width + 2 || label.TextSize.Y > node.Height + 6)
                problems.Add($"{where}: {node.Parent!.Name}/{node.Name} '{label.Characters}' {label.FittedSize:0}/{label.Size:0} {label.TextSize} in {node.Size}");
        }
        foreach (var child in node.Children)
            Check(child, where, problems);
    }
}
