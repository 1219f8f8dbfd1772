/*
 * Feeds hand-written settings text, sound and faulty, to the engine and checks which values
 * survive. Each case writes the file, opens it through a short-lived App, reads two values, sets a
 * third and opens it again, so reading, saving and the copy of damaged text are tested in one go.
 */
using System.IO;

namespace Fernhollow.Engine.Tests;

/// <summary>Players write the settings by hand.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private string SettingsFile => _folder.PathOf("settings.json");

    public void Dispose() => _folder.Dispose();

    /// <summary>
    /// Rows with isWhole true are understood in full, even with a trailing comma, comments or
    /// single backslashes: "C:\new" keeps its backslash and n instead of gaining a line break. The
    /// others lose only what can't be read: a missing comma costs no value, an unquoted folder
    /// falls back to "usual", and the bare word "Folder" leaves both defaults.
    /// </summary>
    [Theory]
    [InlineData("""{ "Folder": "/home/ada", "Width": "540" }""", "/home/ada", 540, true)]
    [InlineData("""{ "Folder": "/home/ada", "Width": 540, }""", "/home/ada", 540, true)]
    [InlineData("{ // mine\n \"Folder\": \"/home/ada\", /* wide */ \"Width\": \"540\" }", "/home/ada", 540, true)]
    [InlineData("""{ "Folder": "C:\new\ada", "Width": "540" }""", @"C:\new\ada", 540, true)]
    [InlineData("""{ "Folder": "C:\Users\ada\", "Width": "540" }""", @"C:\Users\ada\", 540, true)]
    [InlineData("""{ "Folder": "C:\\Users\\ada", "Width": "540" }""", @"C:\Users\ada", 540, true)]
    [InlineData("""{ "Folder": "\\attic\ada", "Width": "540" }""", @"\\attic\ada", 540, true)]
    [InlineData("""{ "Folder": null, "Width": 540 }""", "usual", 540, true)]
    [InlineData("{ \"Folder\": \"/home/ada\"\n \"Width\": 540 }", "/home/ada", 540, false)]
    [InlineData("{ \"Folder\": /home/ada,\n \"Width\": 540", "usual", 540, false)]
    [InlineData("{ // \"Folder\": \"/home/bob\"\n \"Width\": 540 \"", "usual", 540, false)]
    [InlineData("Folder", "usual", 7, false)]
    public void A_mistake_costs_no_more_than_its_own_value(string text, string folder, int width, bool isWhole)
    {
        File.WriteAllText(SettingsFile, text);
        var settings = Open();
        Assert.Equal((folder, width), (settings.Get("Folder", "usual"), settings.GetInt("Width", 7)));
        settings.Set("Height", 960);
        Assert.Equal((folder, width, 960), (Open().Get("Folder", "usual"), Open().GetInt("Width", 7), Open().GetInt("Height")));
        // Damaged text must survive word for word beside the new file, as saving replaces what the
        // player wrote. Whole text leaves no such copy.
        Assert.Equal(isWhole ? null : text, File.Exists(SettingsFile + ".damaged") ? File.ReadAllText(SettingsFile + ".damaged") : null);
    }

    /// <summary>
    /// The app is disposed before its settings are used, so Set must reach the disk without help
    /// from a running app.
    /// </summary>
    private Settings Open()
    {
        using var app = new App(new AppOptions { DataFolder = _folder.FullPath });
        return app.Settings;
    }
}
