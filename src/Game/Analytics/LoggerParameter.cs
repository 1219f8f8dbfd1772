using System.Globalization;

namespace Kestrelkit.Analytics;

/// <summary>One thing that is told with an event, under its own name or under that of a key.</summary>
public sealed class LoggerParameter
{
    public LoggerParameter(string name, string value) => (ParameterName, ValueString) = (name, value);

    public LoggerParameter(string name, long value) => (ParameterName, ValueLong, ValueType) = (name, value, ParamValueType.LONG);

    public LoggerParameter(string name, double value) => (ParameterName, ValueDouble, ValueType) = (name, value, ParamValueType.DOUBLE);

    public LoggerParameter(AnalyticsParam key, string? value) => (AnalyticsParam, ValueString) = (key, value ?? "");

    public LoggerParameter(AnalyticsParam key, long value) => (AnalyticsParam, ValueLong, ValueType) = (key, value, ParamValueType.LONG);

    public LoggerParameter(AnalyticsParam key, double value) => (AnalyticsParam, ValueDouble, ValueType) = (key, value, ParamValueType.DOUBLE);

    public enum ParamValueType
    {
        STRING = 0,
        LONG = 1,
        DOUBLE = 2,
    }

    /// <summary>Decides the name as long as there is none.</summary>
    public AnalyticsParam AnalyticsParam { get; }

    public string ParameterName { get; private set; } = "";

    /// <summary>Which of the three values counts.</summary>
    public ParamValueType ValueType { get; }

    public string ValueString { get; } = "";
    public long ValueLong { get; }
    public double ValueDouble { get; }

    public void SetParamName(string name) => ParameterName = name;

    public override string ToString() => $"{ParameterName}:{ValueText}";

    /// <summary>The value as text, whatever it is.</summary>
    public string ValueText => ValueType switch
    {
        ParamValueType.LONG => ValueLong.ToString(CultureInfo.InvariantCulture),
        ParamValueType.DOUBLE => ValueDouble.ToString(CultureInfo.InvariantCulture),
        _ => ValueString,
    };
}
