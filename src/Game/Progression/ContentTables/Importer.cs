namespace Tallowmere;

/// <summary>A text that a table needs and the game doesn't have yet.</summary>
/// <param name="Description">Tells translators where it is seen.</param>
public readonly record struct KeyToCreate(string Key, string Description, string Text);

/// <summary>A content table that is kept in a spreadsheet and read from its export.</summary>
public abstract class Importer<T> where T : ContentEntity
{
    protected const char ARRAY_SEPARATOR = ';';

    /// <summary>The spreadsheet that has the table, and its tab there.</summary>
    public string SpreadSheetID { get; init; } = "";

    public string TabID { get; init; } = "";

    /// <summary>The folder of the exported files.</summary>
    public string CSVSavePath { get; init; } = "";

    public abstract string CSVFilename { get; }

    public abstract int ExpectedColumns { get; }

    public List<T> Entities { get; private set; } = [];

    public List<KeyToCreate> KeysToCreate { get; private set; } = [];

    public string CreateCSVPath(string assetName) => $"{CSVSavePath}/{assetName}.csv";

    /// <summary>Replaces the table by the rows of an export. Cells that a line lacks are empty.</summary>
    public void ParseCSV(IEnumerable<string> lines)
    {
        (Entities, KeysToCreate) = ([], []);
        foreach (var line in lines)
        {
            if (line.Length == 0)
                continue;
            var cells = CSVReader.SplitLine(line);
            while (cells.Count < ExpectedColumns)
                cells.Add("");
            ParseIndividualLine(cells);
        }
    }

    /// <summary>Gives every row the text that has the name of its key, if there is one.</summary>
    public void LoadLocalizedKeys()
    {
        foreach (var entity in Entities)
            entity.SetLocalizationKey(Utilities.TryGetEnumValueByName(entity.GenerateLocalizedKey(), entity.TextKey));
    }

    protected abstract void ParseIndividualLine(List<string> cells);

    /// <summary>Adds a row, and asks for its text when it has none.</summary>
    protected void Add(T entity, string description, string text)
    {
        Entities.Add(entity);
        if (entity.TextKey == LocalizationKeyEnum.None)
            KeysToCreate.Add(new KeyToCreate(entity.GenerateLocalizedKey(), description, text));
    }
}
