namespace Tallowmere;

/// <summary>Writes the numbers of a range onto labels in random order, and the same again where there are more labels.</summary>
public sealed class AssignRandomNumber : Component
{
    public int _MinValue { get; set; } = 1;
    public int _MaxValue { get; set; } = 9;
    public List<Label> _Elements { get; } = [];

    public void RunAssign()
    {
        var numbers = new List<int>();
        for (var number = _MinValue; number <= _MaxValue; number++)
            numbers.Add(number);
        ExtensionMethod.Shuffle(numbers);
        for (var i = 0; i < _Elements.Count && numbers.Count > 0; i++)
            _Elements[i].Text = $"{numbers[i % numbers.Count]}";
    }
}
