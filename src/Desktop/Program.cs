using Fernhollow.Desktop;
using Fernhollow.Engine;

if (!StartOptions.Read(args, out var options, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}
if (options.EntersMenu)
{
    Console.WriteLine(MenuEntry.Write());
    return 0;
}
using var game = new Tallowmere.Game(new AppOptions { DataFolder = options.Data });
game.App.Log.Written += entry => Console.WriteLine(entry);
_ = new LogFile(game.App, $"Fernhollow {Tallowmere.AppInfo.Version} ({Tallowmere.BuildNumberHelper.GetBuildNumber()})");
game.Start();
if (options.Loop != "")
    Tallowmere.GameLoopManager.Begin(game.App, options.Loop);
return (int)DesktopHost.Run(game.App, options.Window);
