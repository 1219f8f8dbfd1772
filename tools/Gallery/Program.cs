using Fernhollow.Gallery;

using var game = new Tallowmere.Game();
game.App.Log.Written += entry => Console.WriteLine($"{entry.Kind}: {entry.Text}");
GalleryScene.Open(game.App);
return (int)DesktopHost.Run(game.App, new WindowOptions { Title = "Fernhollow – gallery" });
