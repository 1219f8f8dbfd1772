using System.Numerics;

namespace Tallowmere;

/// <summary>The lights that the words of a won level leave behind. They fly to where the player looks next.</summary>
internal static class FinishLights
{
    private const float Scatter = 50;

    /// <summary>What a word leaves behind; null when there are no lights left.</summary>
    public static UIElement? Leave(Vector2 place, Color color)
    {
        var light = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.FinishEffect, UIManager.Instance.Canvas)?.Get<UIElement>();
        light?.Node.WorldPosition = place;
        light?.PlayIntro();
        light?.ApplyColor(color);
        return light;
    }

    /// <summary>Another level has begun before they could fly: nobody waits for them any more.</summary>
    public static void PutOut(List<UIElement> lights)
    {
        foreach (var light in lights)
            MiscellaneousProvider.ReturnObjectToPool(MiscellaneousPoolEnum.FinishEffect, light.Node);
        lights.Clear();
    }

    /// <summary>Sends one after the other on its way.</summary>
    /// <param name="seconds">How long each is on its way.</param>
    /// <param name="interval">From one to the next.</param>
    public static IEnumerator<Wait> Fly(UIElement[] lights, Node target, float seconds, float interval)
    {
        for (var i = 0; i < lights.Length; i++)
        {
            var (light, isHeard) = (lights[i], i % (lights.Length < 5 ? 2 : 4) == 0);
            // Each flies by itself: who leaves the page meanwhile shall not find the last ones over the next level.
            light.After(i * interval, () => Fly(light, target, seconds, isHeard));
        }
        yield return Wait.Seconds(lights.Length * interval);
    }

    private static void Fly(UIElement light, Node target, float seconds, bool isHeard)
    {
        var scatter = light.App.Random.Range(-Scatter, Scatter);
        var way = Utilities.ConvertWorldToLocalPosition(light.Node, target.WorldPosition) + new Vector2(scatter, 0);
        light.Node.MoveBy(way, seconds).Ease(Eases.InOutBack).Then(() =>
        {
            if (isHeard)
                AudioManager.PlaySFX(SFXKeysEnum.Word_Radiance_Pop);
            light.PlayOutro();
            light.After(light.GetAnimationLength(), () => MiscellaneousProvider.ReturnObjectToPool(MiscellaneousPoolEnum.FinishEffect, light.Node));
        });
    }
}
