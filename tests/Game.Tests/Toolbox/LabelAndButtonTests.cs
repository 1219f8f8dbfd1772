using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class LabelAndButtonTests : GameTest
{
    [Fact]
    public void A_new_animation_takes_the_place_of_the_old_one_of_its_kind()
    {
        var label = new Node("Points").Add<Label>();
        label.AnimateIntText(500, 900, "", "", 1);
        label.AnimateIntText(0, 100, "+", " coins", 1);
        Assert.Equal("+0 coins", label.Text);
        App.Step(0.257);
        Assert.Equal("+25 coins", label.Text);
        for (var i = 0; i < 4; i++)
            App.Step(0.25);
        Assert.Equal("+100 coins", label.Text);
    }

    [Fact]
    public void Large_numbers_are_counted_and_no_time_at_all_shows_the_first_for_a_frame()
    {
        var label = new Node("Stars").Add<Label>();
        LabelAnimationExt.AnimateLongText(label, 0, 5_000_000_000, "", "", 1);
        App.Step(0.25);
        App.Step(0.25);
        Assert.Equal("2,500,000,000", label.Text);

        LabelAnimationExt.AnimateIntText(label, 3, 7, "", "", 0);
        Assert.Equal("3", label.Text);
        App.Step();
        Assert.Equal("7", label.Text);
    }

    [Fact]
    public void Texts_appear_and_change_letter_by_letter()
    {
        var label = new Node("Saying").Add<Label>();
        label.RevealRichText("<b>ab</b>c", 0.3f);
        var shown = new List<int> { label.VisibleCharacters };
        while (label.VisibleCharacters < 3 && shown.Count < 20)
        {
            App.Step(0.1);
            shown.Add(label.VisibleCharacters);
        }
        Assert.Equal([0, 1, 2, int.MaxValue], shown);

        label.AnimateStringText("ab", "xyz", 0.3f);
        for (var i = 0; i < 4; i++)
            App.Step(0.1);
        Assert.Equal("xyz", label.Text);
    }

    [Fact]
    public void A_text_with_more_places_than_arguments_is_shown_as_it_stands()
    {
        var label = new Node("Score").Add<Label>();
        label.SetLocalizedTextLiteral("{0} of {1}", args: 3);
        Assert.Equal("{0} of {1}", label.Text);
        label.SetLocalizedTextLiteral("{0} of {1}", args: [3, 4]);
        Assert.Equal("3 of 4", label.Text);
    }

    [Fact]
    public void Only_one_of_two_quick_clicks_counts_on_whatever_button()
    {
        var clicks = new List<string>();
        var play = new Node("Play").Add<Button>();
        var shop = new Node("Shop").Add<Button>();
        play.AddOnClickListener(() => clicks.Add("replaced"));
        play.AddOnClickListener(() => clicks.Add("play"), clearFirst: true);
        shop.AddOnClickListener(() => clicks.Add("shop"));
        play.Click();
        App.Step(0.3);
        shop.Click();
        App.Step(0.11);
        shop.Click();
        Assert.Equal(["play", "shop"], clicks);
    }

    [Fact]
    public void A_pool_hands_out_what_came_back_and_replaces_what_was_destroyed()
    {
        App.Templates.Add("Effects/Leaf", node => node.Add<Leaf>());
        var hands = new Node("Hands");
        var pool = new ObjectPool("Effects/Leaf", 2, new Node("Pool"), addTracker: true);
        Assert.Equal(["Leaf_0", "Leaf_1", "Leaf_3"], [pool.GetObject(hands).Name, pool.GetObject(hands).Name, pool.GetObject(hands).Name]);

        var second = hands.Children[1];
        second.Get<ObjectPoolTracker>()!.ReturnObjectToPool();
        Assert.False(second.Active);
        Assert.Same(second, pool.GetObject(hands));

        second.DestroyNow();
        Assert.True(pool.GetObject().IsAlive);
        pool.ReturnAllObjectsToPool();
        Assert.Empty(hands.Children);
    }

    [Fact]
    public void An_effect_comes_back_from_what_has_fallen_asleep()
    {
        App.Templates.Add("Effects/Spark", node => node.Add(new Particles(new ParticleStyle { Burst = 3 }, playsAtOnce: false)));
        var letter = new Node("Letter");
        var pool = new ParticlePool("Effects/Spark", 1, new Node("Pool"), addTracker: true);
        var spark = pool.GetObject(letter);
        spark.Get<Particles>()!.Play();
        App.Step(0.1);
        letter.Active = false;
        App.Step(0.1);
        Assert.Empty(letter.Children);
        Assert.Same(spark, pool.GetObject(letter));
    }

    private sealed class Leaf : Component;
}
