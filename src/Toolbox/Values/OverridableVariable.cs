using System.Globalization;

namespace Tallowmere;

/// <summary>A value that a tester can override for some hours; then the normal one applies again by itself, also after a restart.</summary>
[Serializable]
public sealed class OverridableVariable<T>
{
    private const string DateFormat = "yyyyMMddHHmmss";
    private static readonly DateTime LongAgo = new(1900, 4, 30);

    private T _DefaultValue = default!;
    private bool _ShouldOverride;
    private T _OverrideValue = default!;
    private string _OverrideDateString = "";
    private readonly float _ExpirationHours = 8;

    public OverridableVariable() => OverrideDate = LongAgo;

    public OverridableVariable(T defaultValue) : this() => _DefaultValue = defaultValue;

    public OverridableVariable(T defaultValue, float expirationHours) : this(defaultValue) => _ExpirationHours = expirationHours;

    /// <summary>The value that applies now. Writing it changes the normal value and leaves an override alone.</summary>
    public T Value
    {
        get => ShouldOverride ? _OverrideValue : _DefaultValue;
        set => _DefaultValue = value;
    }

    /// <summary>Whether the override applies now. Writing it starts its hours anew.</summary>
    public bool ShouldOverride
    {
        get => _ShouldOverride && (Now - OverrideDate).TotalHours <= _ExpirationHours;
        set
        {
            _ShouldOverride = value;
            OverrideDate = Now;
        }
    }

    public T OverrideValue
    {
        get => _OverrideValue;
        set => _OverrideValue = value;
    }

    /// <summary>When the override was last switched; long ago when that can't be read.</summary>
    public DateTime OverrideDate
    {
        get => DateTime.TryParseExact(_OverrideDateString, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : LongAgo;
        set => _OverrideDateString = value.ToString(DateFormat, CultureInfo.InvariantCulture);
    }

    private static DateTime Now => App.Current.Clock.Now;

    public static implicit operator T(OverridableVariable<T> variable) => variable.Value;

    public void SetOverride(T value)
    {
        _OverrideValue = value;
        ShouldOverride = true;
    }

    public void ClearOverride() => ShouldOverride = false;
}
