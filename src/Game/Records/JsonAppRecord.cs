using System.Buffers;

namespace ZuzoroRividaDuv;

/// <summary>
/// A record whose value is a plain data object, stored as JSON. A refresh replaces the object as a whole, so nobody keeps it
/// across one. Versioned objects of another version than the default's are not taken.
/// </summary>
public abstract class JsonAppRecord<T> : BaseAppRecord<T> where T : class, new()
{
    /// <summary>The current value becomes a copy of the default, so that playing never changes the default.</summary>
    public override void Initialize() => CurrentValue = RecordSerializer.Read<T>(GetDefaultData())!;

    public override bool Initialize(string initValue)
    {
        var isValue = TryParse(initValue, out var value);
        if (isValue && IsOfDefaultVersion(value!))
            CurrentValue = value!;
        else
            Initialize();
        return isValue;
    }

    internal override bool InitializeFromParts(string initValue)
    {
        if (!RecordSerializer.TryReadParts<T>(initValue, out var value, out _) || !IsOfDefaultVersion(value))
            return false;
        CurrentValue = value;
        return true;
    }

    public override void Refresh(string newValue)
    {
        var isValue = TryParse(newValue, out var value);
        if (isValue && IsOfDefaultVersion(value!))
            CurrentValue = value!;
        else if (CurrentValue is not VersionedData)
            Initialize();
    }

    public override void OverrideDefault(string initValue)
    {
        if (RecordSerializer.TryRead<T>(initValue, out var value, out _))
            DefaultValue = value;
        else
            App.Current.Log.Error($"Failed to load JSON for BetConfig. Var: {RecordName} Value: {initValue}");
    }

    public override string GetSaveData() => RecordSerializer.Write(ValueToSave());

    public override string GetDefaultData() => DefaultValue == null ? "{}" : RecordSerializer.Write(DefaultValue);

    internal override void WriteSaveData(IBufferWriter<byte> bytes) => RecordSerializer.Write(ValueToSave(), bytes);

    private protected T ValueToSave()
    {
        if (CurrentValue == null)
            Initialize();
        return CurrentValue!;
    }

    private bool IsOfDefaultVersion(T value) =>
        value is not VersionedData versioned || versioned.Version == (DefaultValue as VersionedData)?.Version;

    private bool TryParse(string text, out T? value)
    {
        if (RecordSerializer.TryRead(text, out value, out var error))
            return true;
        if (text.Length > 0)
            App.Current.Log.Error($"The value of '{RecordName}' can't be read: {error}");
        return false;
    }
}
