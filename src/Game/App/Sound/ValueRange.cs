namespace Tallowmere;

/// <summary>Two bounds between which a value is drawn. Equal ones give that value.</summary>
public readonly record struct ValueRange(float Min, float Max)
{
    public static implicit operator ValueRange(float value) => new(value, value);

    public ValueRange Map(Func<float, float> change) => new(change(Min), change(Max));

    public float Draw(RandomSource random) => Min == Max ? Min : random.Range(Min, Max);

    public float Draw(DeterministicRandom random)
    {
        // The draw is made in any case, so that it never shifts the ones after it.
        var value = random.Range(Min, Max);
        return Min == Max ? Min : value;
    }
}
