using System.Runtime.CompilerServices;

namespace ZuzoroRividaDuv;

// The way from a property to its record.
public sealed partial class Vor
{
    private readonly Dictionary<string, BaseRecord> _ByName = [];

    private void AddRecords()
    {
        AddLocalRecords();
        AddRemoteRecords();
        foreach (var record in _LocalRecords)
            _ByName.Add(record.RecordName, record);
        foreach (var record in _RemoteRecords)
            _ByName.Add(record.RecordName, record);
        var shipped = LocalRemoteConfig.Shipped();
        foreach (var record in _RemoteRecords)
        {
            if (shipped.TryGetValue(record.RemoteName, out var value))
                record.OverrideDefault(value);
        }
    }

    private static T Value<T>([CallerMemberName] string name = "") => Record<T>(name).CurrentValue;

    private static void SetValue<T>(T value, [CallerMemberName] string name = "") => Record<T>(name).CurrentValue = value;

    private static BaseAppRecord<T> Record<T>(string name) => (BaseAppRecord<T>)Here._ByName[name];
}
