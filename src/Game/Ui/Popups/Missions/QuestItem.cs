namespace Tallowmere;

/// <summary>A card that says what a quest asks for and how far the player is, with a button that pays.</summary>
public partial class QuestItem : Component
{
    public const float DefaultHeight = 190;

    private const float HeightSeconds = 0.2f;

    // Clips of the card.
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Intro = 2;
    private const int Outro = 3;

    private Func<string>? _countdown;

    public Label _Label { get; set; } = null!;
    public Shape _IconBackground { get; set; } = null!;
    public Picture _IconMain { get; set; } = null!;
    public Picture _IconShadow { get; set; } = null!;
    public ProgressBar _BarFill { get; set; } = null!;
    public Label _BarCounter { get; set; } = null!;

    /// <summary>Only a quest that can pay has one.</summary>
    public Button? _ClaimButton { get; set; }

    /// <summary>Says how long the quest lasts, where the card has room for it.</summary>
    public Label? _TimeLabel { get; set; }

    /// <param name="progress">Shown up to <paramref name="total"/>; a total below 1 has no bar.</param>
    /// <param name="claim">Takes the place of what the button did before.</param>
    public void Initialize(LocalizationKeyEnum labelKey, Color background, GenericIcons icon, int progress, int total, Action? claim, params object[] labelArguments)
    {
        _Label.SetLocalizedText(labelKey, FontKeyEnum.None, false, labelArguments);
        _IconBackground.Style = Palette.Solid(Color.Lerp(background, Color.White, 0.35f), background, Color.Lerp(background, Color.Black, 0.35f)) with { Shine = 0 };
        var (main, shadow) = IconsProvider.GetSprite(icon);
        (_IconMain.Name, _IconShadow.Name) = (main ?? "", shadow ?? "");
        _BarFill.Node.Active = total > 0;
        _BarFill.Value = total > 0 ? Math.Min(progress, total) / (float)total : 0;
        _BarCounter.SetLocalizedTextLiteral("{0}/{1}", FontKeyEnum.None, false, Math.Min(progress, total), total);
        _ClaimButton?.AddOnClickListener(claim, clearFirst: true);
    }

    /// <summary>Asks in every frame how long the quest lasts.</summary>
    public void SetCountdown(Func<string> countdown) => _countdown = countdown;

    /// <summary>Seconds until the card is there.</summary>
    public float PlayIntro(bool instant) => Play(instant ? Shown : Intro);

    /// <summary>Seconds until the card is gone.</summary>
    public float PlayOutro(bool instant) => Play(instant ? Hidden : Outro);

    /// <summary>How much room the card takes in a list.</summary>
    public void SetHeight(float height = DefaultHeight, bool instant = true)
    {
        var element = Node.Get<LayoutElement>() ?? Node.Add<LayoutElement>(it => it.LeastHeight = DefaultHeight);
        App.Tweens.Stop(element);
        if (instant)
            element.LeastHeight = height;
        else
            App.Tweens.Value(element.LeastHeight, height, HeightSeconds, now => element.LeastHeight = now).On(element);
    }

    protected override void OnUpdate()
    {
        if (_countdown != null)
            _TimeLabel?.Text = _countdown();
    }

    private float Play(int clip)
    {
        var motion = Get<AnimationHelper>();
        motion?.PlayClip(clip);
        return motion?.GetCurrentClipLength() ?? 0;
    }
}
