using System.IO;
using Fernhollow.Desktop;
using Fernhollow.Engine;

if (args is ["--help" or "-h"])
{
    Console.WriteLine(StartOptions.Usage);
    return 0;
}
if (!StartOptions.Read(args, out var options, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}
if (options.EntersMenu)
{
    try
    {
        Console.WriteLine(MenuEntry.Write());
        return 0;
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        Console.Error.WriteLine($"The menu's folder can't be written: {error.Message}");
        return 1;
    }
}
using var game = new Tallowmere.Game(new AppOptions { DataFolder = options.Data });
game.App.Log.Written += entry => Console.WriteLine(entry);
_ = new LogFile(game.App, $"Fernhollow {Tallowmere.AppInfo.Version} ({Tallowmere.BuildNumberHelper.GetBuildNumber()})");
game.Start();
if (options.Loop != "")
    Tallowmere.GameLoopManager.Begin(game.App, options.Loop);
return (int)DesktopHost.Run(game.App, options.Window);
