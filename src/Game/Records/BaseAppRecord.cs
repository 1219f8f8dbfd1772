namespace ZuzoroRividaDuv;

/// <summary>A record of one type of value.</summary>
public abstract class BaseAppRecord<T> : BaseRecord
{
    public T DefaultValue { get; set; } = default!;

    /// <summary>The live value. Changes reach the disk with the next save of the store.</summary>
    public T CurrentValue { get; set; } = default!;

    public override void Initialize() => CurrentValue = DefaultValue;

    public override object? GetValue() => CurrentValue;
}
