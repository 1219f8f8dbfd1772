using System.Globalization;

namespace Kestrelkit.Ads;

/// <summary>
/// What a developer wants of test advertisements, from one line of the player's settings: "on", and what shall differ from the usual, as in
/// "on, delay 5, none 30, pays 0.002".
/// </summary>
internal sealed record TestAdvertisements
{
    public const string Setting = "TestAdvertisements";

    /// <summary>Seconds until a request is answered.</summary>
    public float Delay { get; private init; } = 1;

    /// <summary>How many of a hundred requests find nothing.</summary>
    public float None { get; private init; }

    /// <summary>Dollars for each showing.</summary>
    public double Pays { get; private init; }

    /// <summary>What fills the window ignores its buttons, as a broken advertisement does.</summary>
    public bool Sticks { get; private init; }

    /// <summary>Null when there shall be none, which is the usual.</summary>
    public static TestAdvertisements? Read(App app)
    {
        var words = app.Settings.Get(Setting).ToLowerInvariant().Split([' ', ',', ';', '='], StringSplitOptions.RemoveEmptyEntries);
        if (words is [] or ["off", ..])
            return null;
        var wish = new TestAdvertisements();
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] is "on")
                continue;
            if (words[i] is "sticks")
                wish = wish with { Sticks = true };
            else if (i + 1 < words.Length && double.TryParse(words[i + 1], CultureInfo.InvariantCulture, out var number) && number >= 0
                && wish.With(words[i], number) is { } changed)
                (wish, i) = (changed, i + 1);
            else
                app.Log.Warning($"{Setting} has \"{words[i]}\", which says nothing. It knows: on, off, delay SECONDS, none PERCENT, pays DOLLARS, sticks.");
        }
        return wish;
    }

    private TestAdvertisements? With(string name, double number) => name switch
    {
        "delay" => this with { Delay = (float)number },
        "none" => this with { None = (float)number },
        "pays" => this with { Pays = Math.Min(number, 1000) },
        _ => null,
    };
}
