using System.Globalization;

namespace ZuzoroRividaDuv;

/// <summary>A record of a plain value. Its text is the same in every country.</summary>
public abstract class ValueAppRecord<T> : BaseAppRecord<T> where T : struct, IParsable<T>
{
    public override bool Initialize(string initValue)
    {
        var isValue = TryParse(initValue, out var value);
        CurrentValue = value;
        return isValue;
    }

    public override void Refresh(string newValue) => Initialize(newValue);

    public override void OverrideDefault(string initValue)
    {
        TryParse(initValue, out var value);
        DefaultValue = value;
    }

    public override string GetSaveData() => Convert.ToString(CurrentValue, CultureInfo.InvariantCulture)!;

    public override string GetDefaultData() => Convert.ToString(DefaultValue, CultureInfo.InvariantCulture)!;

    private bool TryParse(string text, out T value)
    {
        if (T.TryParse(text, CultureInfo.InvariantCulture, out value))
            return true;
        App.Current.Log.Error($"Failed to load var {RecordName}");
        return false;
    }
}

public sealed class BoolAppRecord : ValueAppRecord<bool>;

public sealed class IntAppRecord : ValueAppRecord<int>;

public sealed class LongAppRecord : ValueAppRecord<long>;

public sealed class FloatAppRecord : ValueAppRecord<float>;

public sealed class StringAppRecord : BaseAppRecord<string>
{
    public StringAppRecord() => CurrentValue = DefaultValue = "";

    public override bool Initialize(string initValue)
    {
        CurrentValue = initValue;
        return true;
    }

    public override void Refresh(string newValue) => CurrentValue = newValue;

    public override void OverrideDefault(string initValue) => DefaultValue = initValue;

    public override string GetSaveData() => CurrentValue ?? "";

    public override string GetDefaultData() => DefaultValue ?? "";
}
