using System.Globalization;

namespace Tallowmere;

/// <summary>The table of missions. Its columns: id, type, subtype, text key, English text, count, increment.</summary>
public sealed class MissionsDatabase : Importer<Mission>
{
    public override string CSVFilename => "mission_data.csv";

    public override int ExpectedColumns => 7;

    protected override void ParseIndividualLine(List<string> cells) => Add(
        new Mission(
            cells[0],
            Utilities.TryGetEnumValueByName(cells[1], MissionProvider.Type.None),
            Utilities.TryGetEnumValueByName(cells[2], MissionProvider.SubType.None),
            CountOf(cells[5]),
            CountOf(cells[6]),
            Utilities.TryGetEnumValueByName(cells[3], LocalizationKeyEnum.None)),
        "String used as a gameplay objective to the player. Should be used in a small text box.",
        cells[4]);

    private static int CountOf(string cell) => int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : 0;
}
