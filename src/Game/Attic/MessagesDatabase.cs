/*
 * Turns each row of the message table into a Message and hands it to Add, together with a
 * description of its type and the English text. Cells that name enum members are looked up with a
 * fallback, so an unknown word does not reject the row. Only an empty type cell does that.
 */
namespace Tallowmere;

/// <summary>
/// The table of messages. Its columns: id, type, trigger, position, parameters, text key, English text, whether it repeats ("Yes",
/// "No" or "Session"), whether it is volatile ("Yes").
/// </summary>
public sealed class MessagesDatabase : Importer<Message>
{
    /// <summary>The export of a second tab, which says what comes first.</summary>
    public const string PriorityCSVFilename = "message_priority_data.csv";

    public string PriorityTabID { get; init; } = "";

    public override string CSVFilename => "message_data.csv";

    /// <summary>
    /// ParseIndividualLine reads cells by fixed position, up to index 8, so moving a column means
    /// changing the indices there too.
    /// </summary>
    public override int ExpectedColumns => 10;

    protected override void ParseIndividualLine(List<string> cells)
    {
        if (cells[1].Length == 0)
            return;
        // An unknown position becomes LevelEnd, since that enum has no None. The repeat cell
        // ignores case: "no" gives Once, "session" gives OncePerSession, and anything else gives
        // Always.
        var message = new Message
        {
            ID = cells[0],
            Type = Utilities.TryGetEnumValueByName(cells[1], MessageProvider.Type.None),
            Trigger = Utilities.TryGetEnumValueByName(cells[2], MessageProvider.Trigger.None),
            Position = Utilities.TryGetEnumValueByName(cells[3], MessageProvider.Position.LevelEnd),
            Parameters = ParametersOf(cells[4]),
            TextKey = Utilities.TryGetEnumValueByName(cells[5], LocalizationKeyEnum.None),
            Unique = cells[7].ToUpperInvariant() switch
            {
                "NO" => MessageProvider.Unique.Once,
                "SESSION" => MessageProvider.Unique.OncePerSession,
                _ => MessageProvider.Unique.Always,
            },
            IsVolatile = cells[8].Equals("Yes", StringComparison.OrdinalIgnoreCase),
        };
        Add(message, Describe(message.Type), cells[6]);
    }

    /// <summary>
    /// None serves as the mark for an unknown name, so such names are dropped without notice, as is
    /// a written None. Cells naming Level, None and TotalHints give a list of two. Order and
    /// duplicates are kept.
    /// </summary>
    private static List<MessageProvider.Parameter> ParametersOf(string cell)
    {
        var parameters = new List<MessageProvider.Parameter>();
        foreach (var name in cell.Split(ARRAY_SEPARATOR, StringSplitOptions.TrimEntries))
        {
            if (Utilities.TryGetEnumValueByName(name, MessageProvider.Parameter.None) is not MessageProvider.Parameter.None and var parameter)
                parameters.Add(parameter);
        }
        return parameters;
    }

    /// <summary>
    /// Milestone and None have no case of their own and get the general text at the end, as would a
    /// newly added type.
    /// </summary>
    private static string Describe(MessageProvider.Type type) => type switch
    {
        MessageProvider.Type.OnBoarding => "Message informing the user of a gameplay mechanic",
        MessageProvider.Type.DailyChallenge => "Message informing the user about the daily challenge",
        MessageProvider.Type.Event => "Message informing the user about an ongoing gameplay event",
        MessageProvider.Type.Motivation => "Motivational message to push players to keep playing",
        MessageProvider.Type.Category => "Message informing the user about finishing a gameplay category",
        _ => "Message shown to the player during or after a game",
    };
}
