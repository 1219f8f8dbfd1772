using System.IO;

namespace Fernhollow.Desktop;

/// <summary>
/// The game among the programs of a Linux desktop. Wayland knows the icon of a window only from there, by the name of the file. It has to
/// name its places in full, so it can't come with the game's folder.
/// </summary>
internal static class MenuEntry
{
    /// <summary>Writes the entry for the place where the game lies now, and answers the name of its file.</summary>
    public static string Write()
    {
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(data, "applications")).FullName, "fernhollow.desktop");
        File.WriteAllText(file, $"""
            [Desktop Entry]
            Type=Application
            Name=Fernhollow
            Exec={Quote(Environment.ProcessPath!)}
            Icon={Path.Combine(AppContext.BaseDirectory, "icon.png").Replace(@"\", @"\\")}
            Categories=Game;LogicGame;
            StartupWMClass=fernhollow

            """);
        return file;
    }

    /// <summary>In quotes some signs want a backslash, which itself is written twice in such files, and a percent sign begins a code.</summary>
    private static string Quote(string path)
    {
        foreach (var sign in (string[])[@"\", "\"", "`", "$"])
            path = path.Replace(sign, @"\\" + (sign == @"\" ? @"\\" : sign));
        return $"\"{path.Replace("%", "%%")}\"";
    }
}
