namespace ZuzoroRividaDuv;

/// <summary>
/// The list of finished levels grows for years, while the records are saved with every coin. So the text of the list is made
/// anew only when a level has been added.
/// </summary>
public sealed class StatisticsDataAppRecord : JsonAppRecord<StatisticsData>
{
    private List<GameRecord>? _Records;
    private int _RecordCount;
    private string _Totals = "";
    private string _Text = "";

    public override string GetSaveData()
    {
        var value = ValueToSave();
        var records = value.Records;
        value.Records = [];
        var totals = RecordSerializer.Write(value);
        value.Records = records;
        if (records != _Records || records.Count != _RecordCount || totals != _Totals)
        {
            (_Records, _RecordCount, _Totals) = (records, records.Count, totals);
            _Text = RecordSerializer.Write(value);
        }
        return _Text;
    }
}
