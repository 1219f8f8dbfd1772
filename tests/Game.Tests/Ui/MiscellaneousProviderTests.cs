using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class MiscellaneousProviderTests : GameTest
{
    private const string Template = ManagerTemplates.Path + nameof(MiscellaneousProvider);

    private readonly MiscellaneousProvider _provider;

    public MiscellaneousProviderTests()
    {
        Vor.Initialize(autoRemoteFetch: false);
        Assert.Null(MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.FinishEffect, null));
        MiscellaneousProvider.Register(App.Templates);
        _provider = App.Templates.Make<MiscellaneousProvider>(Template);
    }

    [Fact]
    public void Word_colours_take_turns_and_skip_those_on_the_board()
    {
        _provider.Initialize();
        var colors = _provider._ColorProfiles;
        for (var i = 0; i <= colors.Count; i++)
            Assert.Same(colors[i % colors.Count], _provider.GetRandomColorProfile());

        Color[] board = [colors[1].Outline.WithAlpha(0.8f), colors[2].Pattern.WithAlpha(0.8f)];
        Assert.Same(colors[3], _provider.GetRandomColorProfile(board));
        Assert.Contains(_provider.GetRandomColorProfile(colors.ConvertAll(it => it.Outline)), colors);
    }

    [Fact]
    public void Effects_come_back_by_themselves()
    {
        _provider.Initialize();
        var hands = new Node("Hands");
        var effect = _provider.PlayParticleSystem(BoardEffects.BombSpin, true, hands)!;
        Assert.True(effect.Get<Particles>()!.Count > 0);
        for (var i = 0; i < 90; i++)
            App.Step();
        Assert.Empty(hands.Children);
        Assert.Same(effect, _provider.PlayParticleSystem(BoardEffects.BombSpin, true, hands));
        Assert.Null(_provider.PlayParticleSystem(BoardEffects.All.Count, true, hands));

        var pooled = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.FinishEffect, hands);
        Assert.NotNull(pooled);
        MiscellaneousProvider.ReturnObjectToPool(MiscellaneousPoolEnum.FinishEffect, pooled);
        Assert.Same(pooled, MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.FinishEffect, hands));
        Assert.Null(MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.None, hands));
    }

    [Fact]
    public void Something_grows_on_boards_and_windows()
    {
        _provider.Initialize();
        var plant = _provider.GetRandomAdornment()!;
        _provider.ReturnAdornmentToPool(plant);
        Assert.False(plant.Active);

        var (left, right) = (new Node("Left"), new Node("Right"));
        _provider.PlaceRandomUIAdornment(null, left, right);
        Assert.Equal((1, -1), (Assert.Single(left.Children).Scale.X, Assert.Single(right.Children).Scale.X));
        Assert.Empty(Logged);
    }

    [Fact]
    public void The_loading_overlay_is_made_once_and_stays_when_it_is_asked_for_again()
    {
        _provider.HideGenericLoading();
        Assert.True(_provider.ShowGenericLoading() > 0);
        var overlay = App.Scenes.FindFirst<UIElement>()!;
        _provider.HideGenericLoading();
        _provider.ShowGenericLoading();
        App.Step(0.3);
        Assert.True(overlay.Node.Active);
        _provider.HideGenericLoading();
        App.Step(0.3);
        Assert.False(overlay.Node.Active);
        _provider.ShowGenericLoading();
        Assert.Same(overlay, Assert.Single(App.Scenes.FindAll<UIElement>()));
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(8, 2)]
    [InlineData(16, 4)]
    public void Patterns_repeat_more_often_on_larger_boards(int size, float expected)
    {
        (_provider._MinTilling, _provider._MaxTilling) = (new Vector2(1), new Vector2(3));
        Assert.Equal(new Vector2(expected), _provider.GetTillingBySize(size, 4, 12));
    }

    [Fact]
    public void Every_icon_has_a_drawing_and_throws_a_shadow()
    {
        Check<GenericIcons>(IconsProvider.GetSprite);
        Check<PaintedIcons>(IconsProvider.GetSprite);
        Assert.Equal((null, null), IconsProvider.GetSprite(GenericIcons.None));

        void Check<T>(Func<T, (string? Main, string? Shadow)> sprite) where T : struct, Enum
        {
            foreach (var icon in Enum.GetValues<T>())
            {
                if (icon.Equals(default(T)))
                    continue;
                Assert.True(App.Pictures.Has(sprite(icon).Main!) && App.Pictures.Has(sprite(icon).Shadow!), $"{icon}");
            }
        }
    }
}
