using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Toolbox;

[LogFilter("garden")]
public sealed class LogTests : GameTest
{
    [Fact]
    public void The_last_lines_are_packed_for_sending()
    {
        LogHelper.Initialize();
        for (var i = 0; i < 150; i++)
        {
            App.Log.Error($"error {i}");
            App.Log.Warning("not this");
        }
        var logs = LogHelper.GetLogDump(LogHelper.GetBase64()).Logs;
        Assert.Equal((100, "error 50", "error 149"), (logs.Length, logs[0].Log, logs[^1].Log));
    }

    [Fact]
    public void Lines_carry_the_filter_of_their_class_or_their_time()
    {
        CDebug.Log("dry");
        Assert.Equal("#garden# dry", Logged[0].Text);

        Log.Instance.logPriorityConsole = Log.LOG_PRIORITY.WARNING;
        Log.Instance.customTagsRaw = "rain;snow";
        Logged.Clear();
        Log.Info("quiet");
        Log.Test("SUN", "no");
        Log.Test("SNOW", "yes");
        Log.Error("one", "two");
        Assert.Equal(["[SNOW]yes\n", Log.TimeStamp() + "\n\tone\n\ttwo"], Logged.ConvertAll(entry => entry.Text));

        Log.Instance.useFile = true;
        Log.Instance.log_file = "../log.txt";
        Log.Error("still here");
        Log.Error("and here");
        Assert.Single(Logged, entry => entry.Kind == LogKind.Warning);
    }
}
