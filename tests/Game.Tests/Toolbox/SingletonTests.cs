using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class SingletonTests : GameTest
{
    [Fact]
    public void An_object_is_found_or_made_once_and_outlives_its_scene()
    {
        App.Scenes.Add("Home", root => new Node("Here", root).Add<Clockwork>());
        App.Scenes.Load("Home");
        App.Step();
        Assert.Equal("Here", Clockwork.Instance.Node.Name);
        App.Scenes.Unload("Home");
        Assert.True(Clockwork.Instantiated);
        Assert.Empty(Logged);

        var second = new Node("Second");
        second.Add<Clockwork>();
        Assert.False(second.IsAlive);
        Assert.Equal("Here", Clockwork.Instance.Node.Name);

        Clockwork.Instance.Node.DestroyNow();
        Assert.True(Clockwork.Destroyed);
        Assert.False(Clockwork.Instantiated);
        Assert.Same(Clockwork.Instance, Clockwork.Instance);
        Assert.Equal("Singleton: Not Instantiated", Assert.Single(Logged).Text);
    }

    [Fact]
    public void A_template_makes_it_where_one_is_named()
    {
        Assert.Contains("Could not find Template \"Tools/Lamp\"", Assert.Throws<InvalidOperationException>(() => Lamp.Instance).Message);
        App.Templates.Add("Tools/Lamp", node => node.Add<Lamp>(lamp => lamp.IsLit = true));
        Assert.True(Lamp.Instance.IsLit);
    }

    [Fact]
    public void A_service_makes_itself_and_keeps_its_place_among_duplicates()
    {
        Assert.False(Postman.HasInstance);
        var postman = Postman.Instance;
        var second = new Node("Second").Add<Postman>();
        App.Step();
        Assert.False(second.IsAlive());
        Assert.Same(postman, Postman.Instance);
        Assert.Equal((1, 0), (postman.Rounds, second.Rounds));
    }

    private sealed class Clockwork : Singleton<Clockwork>;

    [Template("Tools/Lamp")]
    private sealed class Lamp : Singleton<Lamp>
    {
        public bool IsLit { get; set; }
    }

    private sealed class Postman : SelfCreatingSingleton<Postman>
    {
        public int Rounds { get; private set; }

        protected override void Initialize() => Rounds++;
    }
}
