using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Text;
using System.Threading;

namespace Fernhollow.Engine;

/// <summary>
/// Keeps an app's log in its data folder, for whoever helps the player: which versions ran on which machine, and what went wrong.
/// When it has grown long, it becomes the old one and a new one begins.
/// </summary>
public sealed class LogFile
{
    public const string FileName = "game.log";
    public const string OldFileName = "game.old.log";

    private readonly Lock _gate = new();
    private readonly App _app;
    private readonly long _mostBytes;

    public LogFile(App app, string program, long mostBytes = 512 * 1024)
    {
        (_app, _mostBytes) = (app, mostBytes);
        Write($"== {program}, {RuntimeInformation.FrameworkDescription}, {RuntimeInformation.OSDescription} ({RuntimeInformation.ProcessArchitecture}), "
            + $"{Environment.ProcessorCount} processors, {app.Device.MemoryMegabytes} MB");
        app.Log.Written += entry => Write(entry.ToString());
    }

    private void Write(string text)
    {
        var time = _app.Clock.UtcNow.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        lock (_gate)
        {
            try
            {
                _app.Data.Append(FileName, OldFileName, Encoding.UTF8.GetBytes($"{time} {text}\n"), _mostBytes);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The log can't tell of its own trouble, and the game needs none.
            }
        }
    }
}
