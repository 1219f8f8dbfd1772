namespace Tallowmere;

/// <summary>The letters of the wheel that a finger has chained, each at most once.</summary>
public sealed class WheelChain
{
    /// <summary>Their places on the wheel, in the order in which they were touched.</summary>
    public List<int> Places { get; } = [];

    /// <summary>The finger is on a letter. Back on the last but one, it takes the last one back. True when the chain has changed.</summary>
    public bool Touch(int place)
    {
        var known = Places.IndexOf(place);
        if (known < 0)
            Places.Add(place);
        else if (known == Places.Count - 2)
            Places.RemoveAt(known + 1);
        else
            return false;
        return true;
    }

    public string Read(string letters) => string.Concat(Places.ConvertAll(place => letters[place]));

    public void Clear() => Places.Clear();
}
