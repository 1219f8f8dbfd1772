namespace Fernhollow.Game.Tests;

public sealed class QualityComponentTests : GameTest
{
    private readonly Node _node;

    public QualityComponentTests()
    {
        Vor.Initialize(autoRemoteFetch: false);
        new Node("Store").Add<GameStore>();
        _node = new Node("Meadow");
    }

    [Fact]
    public void What_costs_much_follows_the_level_of_quality()
    {
        var flowers = new Node("Flowers", _node);
        flowers.Add<ObjectQuality>(it => it._MinimumQualityLevel = QualityLevel.High);
        var picture = new Node("Tree", _node).Add(new Picture("art/nature/tree-oak-summer"));
        picture.Node.Add<SpriteQuality>(it =>
        {
            (it._MinimumQualityLevel, it._SwitchSpriteInstead) = (QualityLevel.Medium, true);
            (it._DefaultSprite, it._FallbackSprite) = ("art/nature/tree-oak-summer", "art/nature/tree-bare");
        });
        var (leaves, dust) = (new Node("Leaves", _node).Add(new Particles()), new Node("Dust", _node).Add(new Particles()));
        leaves.Node.Add<ParticleQuality>(it =>
        {
            it._MinimumQualityLevel = QualityLevel.Low;
            it._Subsystems.Add((QualityLevel.High, dust));
        });
        App.Step();
        Assert.Equal("flowers leaves dust tree-oak-summer", Shown());

        var quality = new Node("Quality").Add<QualityManager>();
        quality.Initialize();
        quality.SetQualityLevel(QualityLevel.Medium);
        Assert.Equal("leaves tree-oak-summer", Shown());
        quality.SetQualityLevel(QualityLevel.Very_Low);
        Assert.Equal("tree-bare", Shown());
        quality.SetQualityLevel(QualityLevel.Very_High);
        Assert.Equal("flowers leaves dust tree-oak-summer", Shown());

        _node.Add<ForceUpdateQuality>(it => it._QualityLevel = QualityLevel.Low).ForceUpdate();
        Assert.Equal("leaves dust tree-bare", Shown());

        string Shown() => $"{(flowers.Active ? "flowers " : "")}{(leaves.Enabled ? "leaves " : "")}{(dust.Enabled ? "dust " : "")}{picture.Name["art/nature/".Length..]}";
    }

    [Fact]
    public void Drawings_far_above_the_view_sleep()
    {
        var picture = new Node("Cloud", _node).Add(new Picture("art/nature/cloud-1"));
        _node.Add<AutoCulling>(it => (it._Length, it._VisibilityOffset) = (200, 50));
        // A quarter of the view on top of its half, and what the drawing itself reaches.
        var edge = App.Screen.WindowSize.Y * 0.75f;
        foreach (var (y, isSeen) in new[] { (0f, true), (edge + 149, true), (edge + 151, false), (-edge - 151, false), (-edge, true) })
        {
            _node.WorldPosition = new System.Numerics.Vector2(0, y);
            App.Step();
            Assert.Equal(isSeen, picture.Enabled);
        }
    }

    [Fact]
    public void Numbers_are_dealt_like_cards()
    {
        var dealer = _node.Add<AssignRandomNumber>();
        for (var i = 0; i < 12; i++)
            dealer._Elements.Add(new Node($"{i}", _node).Add(new Label("")));
        dealer.RunAssign();
        var dealt = Dealt();
        var cards = dealt[..9].ToCharArray();
        Array.Sort(cards);
        Assert.Equal(("123456789", dealt[..3]), (new string(cards), dealt[9..]));
        (dealer._MinValue, dealer._MaxValue) = (5, 4);
        dealer.RunAssign();
        Assert.Equal(dealt, Dealt());

        string Dealt() => string.Concat(dealer._Elements.ConvertAll(label => label.Text));
    }

    [Fact]
    public void Surprises_clean_up_after_themselves()
    {
        App.Templates.Add("Confetti", node => node.Add(new Particles(new ParticleStyle { Burst = 5, Life = 0.2f }, playsAtOnce: false)));
        App.Templates.Add("Snowman", node => node.Add(new Picture("art/nature/snowman")));
        _node.Add<EasterEgg>(egg =>
        {
            egg._Container = _node;
            egg._ObjectsToSpawn.AddRange(["Confetti", "Snowman"]);
        });
        App.Step();
        Assert.Equal(2, _node.Children.Count);
        App.Step(0.3);
        App.Step();
        Assert.Equal("Snowman", Assert.Single(_node.Children).Name);
    }

    [Fact]
    public void The_log_is_kept_short_for_whoever_reads_it_on_the_device()
    {
        var manager = _node.Add<DebugManager>();
        App.Log.Warning(new string('x', 250));
        Assert.Equal((LogKind.Warning, new string('x', 100)), Assert.Single(manager.GetLogs()));
        _node.Active = false;
        App.Log.Warning("Nobody listens.");
        _node.Active = true;
        Assert.Empty(manager.GetLogs());
        for (var i = 0; i < 1100; i++)
            App.Log.Message($"{i}");
        Assert.Equal((1000, "1099"), (manager.GetLogs().Count, manager.GetLogs()[^1].Text));
    }
}
