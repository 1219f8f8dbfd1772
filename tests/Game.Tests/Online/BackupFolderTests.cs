using System.IO;
using System.Threading;

namespace Fernhollow.Game.Tests.Online;

public sealed class BackupFolderTests : GameTest
{
    private readonly TemporaryFolder _shared = new();

    public override void Dispose()
    {
        base.Dispose();
        _shared.Dispose();
    }

    [Fact]
    public void Whoever_signs_in_at_the_same_folder_is_the_same_player_and_finds_the_newest_backup()
    {
        Assert.Null(BackupFolder.Here);
        App.Settings.Set(BackupFolder.FolderSetting, _shared.FullPath);
        Restart();
        var player = SignIn();
        Assert.NotEmpty(player);
        foreach (var level in (string[])["level 3", "level 4"])
            BackupFolder.Here!.Change($"backups/{player}", (_, _) => level, static _ => { });
        Restart();
        Assert.Equal(player, BackupFolder.Here!.CurrentUser);
        BackupFolder.Here.SignOut();
        Assert.Equal(("", player), (BackupFolder.Here.CurrentUser, SignIn()));
        string? found = null;
        BackupFolder.Here.Read($"backups/{player}", answer => found = answer.Text ?? "nothing");
        StepUntil(() => found != null);
        Assert.Equal("level 4", found);
    }

    [Fact]
    public void A_folder_that_is_out_of_reach_or_spoiled_signs_nobody_in()
    {
        App.Settings.Set(BackupFolder.FolderSetting, _shared.PathOf("file"));
        File.WriteAllText(_shared.PathOf("file"), "");
        Restart();
        Assert.Equal("", SignIn());
        File.Delete(_shared.PathOf("file"));
        Directory.CreateDirectory(_shared.PathOf("file"));
        File.WriteAllText(_shared.PathOf("file/player.txt"), "../somebody");
        Assert.Equal("", SignIn());
    }

    [Theory]
    [InlineData("")]
    [InlineData("0123456789abcdef\r\n")]
    [InlineData("\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0")]
    public void What_is_left_of_a_players_name_locks_nobody_out(string left)
    {
        App.Settings.Set(BackupFolder.FolderSetting, _shared.FullPath);
        File.WriteAllText(_shared.PathOf("player.txt"), left);
        Restart();
        var player = SignIn();
        Assert.NotEmpty(player);
        File.WriteAllText(_shared.PathOf("player.txt"), left);
        Assert.Equal((true, "level 3"), Change("level 3"));
        Assert.Equal(player, File.ReadAllText(_shared.PathOf("player.txt")));
    }

    [Fact]
    public void A_backup_that_is_out_of_reach_is_not_taken_for_none_and_a_damaged_one_is_set_aside()
    {
        var place = _shared.PathOf("place");
        App.Settings.Set(BackupFolder.FolderSetting, place);
        Restart();
        SignIn();
        Assert.Equal((true, "level 3"), Change("level 3"));
        // Only the empty place of a disk is there.
        Directory.Move(place, _shared.PathOf("disk"));
        Directory.CreateDirectory(place);
        Assert.Equal((false, null), Change("level 1"));
        Assert.True(BackupFolder.Here!.IsNobodys);
        Assert.Empty(Directory.GetFileSystemEntries(place));
        Directory.Delete(place);
        Directory.Move(_shared.PathOf("disk"), place);
        Assert.Equal((true, "level 1 after level 3"), Change("level 1"));
        Assert.Equal((true, "level 2"), Change("level 2", refused: "level 1 after level 3"));
        Assert.Equal("level 1 after level 3", File.ReadAllText(Path.Combine(place, "backups/ada.json.damaged")));
    }

    [Theory]
    [InlineData("Backup", false)]
    [InlineData("~", false)]
    [InlineData("~/", true)]
    public void Only_a_full_path_is_a_folder_and_one_that_begins_at_home(string start, bool isFolder)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        App.Settings.Set(BackupFolder.FolderSetting, isFolder ? start + Path.GetRelativePath(home, _shared.PathOf("place")) : start);
        Restart();
        Assert.Equal(isFolder, SignIn().Length > 0);
        Assert.Equal(isFolder, File.Exists(_shared.PathOf("place/player.txt")));
        Assert.False(Directory.Exists(start));
    }

    [Fact]
    public void Nobody_waits_for_a_folder_that_doesnt_answer_and_nothing_is_written_there_later()
    {
        App.Settings.Set(BackupFolder.FolderSetting, _shared.FullPath);
        Restart();
        SignIn();
        var folder = BackupFolder.Here!;
        folder.Patience = TimeSpan.FromMilliseconds(50);
        using var awake = new ManualResetEventSlim();
        var answers = new List<bool>();
        folder.Change("backups/ada", (_, _) => awake.Wait(TimeSpan.FromMinutes(1)) ? "late" : "", answers.Add);
        folder.Change("backups/ada", (_, _) => "behind it", answers.Add);
        StepUntil(() => answers.Count == 2);
        Assert.Equal([false, false], answers);
        awake.Set();
        folder.Patience = TimeSpan.FromMinutes(1);
        Assert.Equal((true, "level 3"), Change("level 3"));
    }

    [Fact]
    public void Copies_are_read_too_and_what_is_far_too_long_is_set_aside()
    {
        App.Settings.Set(BackupFolder.FolderSetting, _shared.FullPath);
        Restart();
        SignIn();
        Change("level 3");
        File.WriteAllText(_shared.PathOf("backups/ada (conflicted copy).json"), "level 40");
        File.WriteAllText(_shared.PathOf("backups/ada (2).json"), new string(' ', 1 << 21));
        File.WriteAllText(_shared.PathOf("backups/ada.json"), new string(' ', 1 << 21));
        string? found = null;
        BackupFolder.Here!.Change("backups/ada", (text, copies) => found = $"{text ?? "nothing"}, {string.Join(", ", copies)}", static _ => { });
        StepUntil(() => found != null);
        Assert.Equal("nothing, level 40", found);
        Assert.True(File.Exists(_shared.PathOf("backups/ada.json.damaged")));
    }

    private (bool, string?) Change(string text, string refused = "")
    {
        (bool, string?)? found = null;
        BackupFolder.Here!.Change("backups/ada", (old, _) => old == refused ? throw new InvalidDataException() : old == null ? text : $"{text} after {old}", static _ => { });
        BackupFolder.Here.Read("backups/ada", answer => found = (answer.IsReached, answer.Text));
        StepUntil(() => found != null);
        return found!.Value;
    }

    private string SignIn()
    {
        var isDone = false;
        BackupFolder.Here!.SignIn("", () => isDone = true);
        StepUntil(() => isDone);
        return BackupFolder.Here.CurrentUser;
    }

    private void StepUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            App.Step(0.01);
            return condition();
        }, TimeSpan.FromMinutes(1)));
}
