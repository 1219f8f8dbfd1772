namespace Fernhollow.Game.Tests.Toolbox;

/// <summary>Boards are drawn from these numbers: they must never change.</summary>
public sealed class DeterministicRandomTests : GameTest
{
    [Theory]
    [InlineData(0, 1013904223, 1196435762, 3519870697, 2868466484)]
    [InlineData(123456789, 920370032, 3761641487, 2252023330, 1475571481)]
    [InlineData(-123456789, -3187528882, -1368769963, -3802216528, -33605809)]
    [InlineData(4294967303, 1025555898, 3923423697, 2630631676, 3981355051)]
    public void A_seed_fixes_the_numbers(long seed, long first, long second, long third, long fourth)
    {
        var random = new DeterministicRandom(seed);
        Assert.Equal([first, second, third, fourth], [random.Next(), random.Next(), random.Next(), random.Next()]);
        random.ResetSeed();
        Assert.Equal(first, random.Next());
    }

    [Fact]
    public void Bounded_numbers_are_remainders()
    {
        var random = new DeterministicRandom(42);
        Assert.Equal([4, 7, 8, 3, 6], Five(() => random.Range(3, 9)));
        random.ResetSeed(-123456789);
        Assert.Equal([-2, -3, -8, -9], Five(() => random.NextInt(10))[..4]);

        random.ResetSeed(0);
        Assert.Equal([0.949909f, 1.030321f, 0.899062f, 1.139139f], Five(() => MathF.Round(random.Range(0.8f, 1.2f), 6))[..4]);

        random.ResetSeed(0);
        random.Next();
        random.Next();
        Assert.Equal(-775096599, random.NextInt(0));
        random.ResetSeed(123456789);
        Assert.Equal(920370037, random.Range(5, 5));
        Assert.Equal(2, random.Range(2f, 3f));
        Assert.True(float.IsNaN(random.Range(1.5f, 1.5f)));
    }

    [Fact]
    public void The_shared_generator_starts_anew_with_each_game()
    {
        Assert.Equal([2, 7, 0, 1, 2], Five(() => DeterministicRandom.NextInt_static(10)));
        Restart();
        Assert.Equal(920370032, DeterministicRandom.Next_static());
        DeterministicRandom.ResetSeed_static();
        Assert.Equal(920370032, DeterministicRandom.Next_static());
    }

    private static T[] Five<T>(Func<T> draw) => [draw(), draw(), draw(), draw(), draw()];
}
