namespace Tallowmere;

/// <summary>
/// Keeps the cover's boughs ready, in the size of the window and the colours of the theme. They grow beside the frame loop.
/// </summary>
public sealed class BoughGrower : MonoObserver
{
    /// <summary>The cover's colours, from the top of the screen, where it is light, to the bottom.</summary>
    internal static readonly ThemeColors[] Tones =
    [
        new("#7CCB8D", "#B5E3D0", "#3E7F74"),
        new("#58B17C", "#8FCFC2", "#2F6A66"),
        new("#3C946C", "#6DB5B4", "#235458"),
        new("#2A7660", "#4C94A2", "#183F49"),
    ];

    private bool _isGrowing;
    private bool _isOutgrown;

    protected override void OnCreate()
    {
        // Nobody needs them before the new theme is seen, and that needs all cores.
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => After(1, Grow));
        App.Screen.Changed += Grow;
        Grow();
    }

    protected override void OnDestroy()
    {
        App.Screen.Changed -= Grow;
        foreach (var bough in BoughsEffect.Boughs)
            App.Pictures.Forget(bough);
        base.OnDestroy();
    }

    /// <summary>While a window is being resized, the next boughs wait until the last ones have grown.</summary>
    private async void Grow()
    {
        _isOutgrown = true;
        if (_isGrowing)
            return;
        _isGrowing = true;
        while (_isOutgrown)
        {
            _isOutgrown = false;
            var theme = Vor.ConfigData.CurrentTheme;
            var length = BoughsEffect.LengthFor(App.Screen.WindowSize.X);
            var fineness = App.Screen.PixelsPerUnit;
            var boughs = await App.Background.Run(() => Array.ConvertAll(Tones, tone =>
                BoughPainter.Paint(length, BoughsEffect.Band, fineness, tone.Of(theme), Array.IndexOf(Tones, tone))));
            if (!IsAlive)
            {
                Array.ForEach(boughs, static bough => bough.Dispose());
                return;
            }
            for (var i = 0; i < boughs.Length; i++)
            {
                App.Pictures.Forget(BoughsEffect.Boughs[i]);
                App.Pictures.Add(BoughsEffect.Boughs[i], boughs[i]);
            }
            App.Redraw();
        }
        _isGrowing = false;
    }
}
