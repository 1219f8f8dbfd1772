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
            BackupFolder.Here!.Change($"backups/{player}", _ => level, static _ => { });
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
