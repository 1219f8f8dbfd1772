/*
 * Chooses what to measure from the arguments. Forms with a fixed first word come first:
 * measurements start this program again with them, and such a process does its one job and ends.
 * All other arguments are names from the table and run in the order given, each under its own
 * heading. Names whose first run counts are handed to the published program, which comes back here
 * with its own verb.
 */
using System.Linq;
using Fernhollow.Bench;

// Prints the figures that matter. Run it in Release; a verb measures one thing, none measures nearly all.
var verbs = new Dictionary<string, (string What, Action Run)>(StringComparer.Ordinal)
{
    // An entry here is enough for a measurement to be listed, to run by name and to take part in
    // the full run. Names must be typed exactly, as upper and lower case differ.
    ["start"] = ("from the start of the program to the first click", StartFigures.Print),
    ["rest"] = ("the untouched game in a real window", RestFigures.Print),
    ["open"] = ("the frames in which each page and window opens for the first time", OpenFigures.Print),
    ["nodes"] = ("quiet and short-lived nodes", NodeFigures.Print),
    ["events"] = ("the event bus", EventFigures.Print),
    ["save"] = ("saving a long-time player", SaveFigures.Print),
    ["kill"] = ("killing a process while it saves", SaveFigures.PrintKills),
    ["store"] = ("what screens ask in every frame, and a spent coin", StoreFigures.Print),
    ["boards"] = ("making boards of all sizes", BoardFigures.Print),
    ["campaign"] = ("the board of every campaign level", BoardFigures.PrintCampaign),
    ["blocks"] = ("the wall of every blocks floor", BlocksFigures.Print),
    ["fall"] = ("blocks that burst and fall", FallFigures.Print),
    ["map"] = ("showing the map, letting the path go on, and dragging it", MapFigures.Print),
    ["push"] = ("showing a screen", ScreenFigures.Print),
    ["play"] = ("dragging over the largest board, and leaving it alone", PlayFigures.Print),
    ["scroll"] = ("long lists that are scrolled while their pictures are being painted, in a real window", ScrollFigures.Print),
    ["page"] = ("a busy page and a still one in a real window", PageFigures.Print),
    ["screens"] = ("screens that change in a real window", TransitionFigures.Print),
    ["leaves"] = ("how long a player sees nothing but leaves, in a real window", LeavesFigures.Print),
    ["win"] = ("from the last word to the next board, and home, in a real window", WinFigures.Print),
    ["themes"] = ("themes that change in a real window", ThemeFigures.Print),
    ["menu"] = ("the all-in-one menu and the avatars in a real window", MenuFigures.Print),
    ["half-year"] = ("three players, evening for evening", HalfYear.Print),
    ["memory"] = ("memory after ten minutes of changing levels, screens and themes", MemoryFigures.Print),
};

// In a window, what happens for the first time counts: these are measured as players get them.
string[] firstTimes = ["screens", "win", "themes", "menu", "scroll"];

// This takes longer than all others together, so it waits until it is asked for.
const string OnlyByName = "half-year";

if (args is ["save-forever", var folder])
    SaveKiller.SaveForever(folder);
// Runs the measurement directly and does not look at the list of first times. Otherwise the
// published program would start itself again and again.
if (args is [PublishedProgram.Verb, var measured])
{
    verbs[measured].Run();
    return 0;
}
if (args is ["start-once", var data])
{
    StartFigures.Launch(data);
    return 0;
}
// The order must match what LeavesFigures.Print passes: folder, width, launch. With another number
// of arguments the pattern does not fit, and the words would be looked up as names.
if (args is [LeavesFigures.Verb, var kept, var windowWidth, var launch])
{
    LeavesFigures.Measure(kept, int.Parse(windowWidth), int.Parse(launch));
    return 0;
}
if (args is [MemoryFigures.Verb, var width, var height])
{
    MemoryFigures.Measure(width, height);
    return 0;
}
if (args is [OpenFigures.Verb, var opened])
{
    OpenFigures.Measure(opened);
    return 0;
}
// Takes all remaining arguments as one array, which RestFigures reads by position.
if (args is [RestFigures.Verb, .. var moment])
{
    RestFigures.Measure(moment);
    return 0;
}

foreach (var verb in args.Length > 0 ? args : [.. verbs.Keys.Where(static verb => verb != OnlyByName)])
{
    // Names are checked one at a time, so those before an unknown one have already been measured
    // when the list appears and the program ends with 2.
    if (!verbs.TryGetValue(verb, out var chosen))
    {
        Console.Error.WriteLine($"'{verb}' is not measured here. These are:");
        foreach (var (name, (what, _)) in verbs)
            Console.Error.WriteLine($"  {name,-12} {what}");
        return 2;
    }
    Console.WriteLine($"== {verb}: {chosen.What}");
    // Without a display the measurement runs here after all: it would open no window, and
    // publishing first would only cost time. Leaves and open are not in the list because their own
    // Print already starts the published program.
    if (Array.IndexOf(firstTimes, verb) < 0 || !PageFigures.HasDisplay())
        chosen.Run();
    else
        PublishedProgram.Run(PublishedProgram.Verb, verb);
}
return 0;
