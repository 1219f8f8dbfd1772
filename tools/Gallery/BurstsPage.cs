using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>The effects that boards share, again and again; below them what grows on windows, and the overlay for a wait.</summary>
internal static class BurstsPage
{
    public static void Build(Node parent)
    {
        var provider = MiscellaneousProvider.Instance;
        for (var i = 0; i < BoardEffects.All.Count; i++)
        {
            var index = i;
            var cell = Cell(parent, BoardEffects.All[i].Name, i);
            Repeat(cell, 1.4f, () =>
            {
                if (cell.GetBelow<Particles>() == null)
                    provider.PlayParticleSystem(index, true, cell)!.Position = Vector2.Zero;
            });
        }
        var finish = Cell(parent, "Finish", BoardEffects.All.Count);
        Repeat(finish, 2, () =>
        {
            MiscellaneousProvider.ReturnAllPoolObjects(MiscellaneousPoolEnum.FinishEffect);
            var radiance = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.FinishEffect, finish)!.Get<UIElement>()!;
            radiance.ApplyColor(provider.GetRandomColorProfile().Static);
            radiance.PlayIntro();
        });
        var hint = Cell(parent, "Hint", BoardEffects.All.Count + 1);
        Repeat(hint, 1.5f, () => MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.HintEffect, hint));

        var window = Kit.Slab(parent, "Window").At(0.5f, 1, 0, -1120).Sized(640, 260);
        provider.PlaceRandomUIAdornment(
            new Node("Top", window).At(0.5f, 1, 0, -8, new Vector2(0.5f, 0)), new Node("Left", window).At(0, 0, -10, -6, new Vector2(0.5f, 0)),
            new Node("Right", window).At(1, 0, 10, -6, new Vector2(0.5f, 0)));
        var wait = Kit.TextButton(window, "Wait", "Wait a little", ButtonColor.Blue, 44);
        wait.Node.Sized(440, 120);
        wait.AddOnClickListener(() =>
        {
            provider.ShowGenericLoading();
            parent.App.Timers.After(2.5f, provider.HideGenericLoading);
        });
    }

    private static Node Cell(Node parent, string name, int index)
    {
        var cell = Kit.Slab(parent, name, 36).At(0, 1, index % 5 * 202, -index / 5 * 240).Sized(190, 190);
        Kit.Text(cell, "Letter", $"{name[0]}", 90, FontWeight.ExtraBold).Node.Stretch();
        Kit.Caption(cell, "Name", name, 24, Color.White).Node.At(0.5f, 0, 0, -50).Sized(190, 34);
        return cell;
    }

    private static void Repeat(Node owner, float seconds, Action action)
    {
        action();
        owner.App.Timers.Every(seconds, action, owner);
    }
}
