namespace Tallowmere;

/// <summary>One letter that lies on a board: how it moves, what shines and sparkles on it, and what grows there. Boards use the same ones again and again.</summary>
public abstract partial class BoardLetter : Component
{
    public AnimationHelper _AnimationHelper { get; set; } = null!;

    public Label _Text { get; set; } = null!;

    public int Row { get; set; }

    public int Col { get; set; }

    /// <summary>The letter raises dust when it comes in.</summary>
    public bool PlayIntroParticles { get; set; }

    public string Text => _Text.Text;

    /// <summary>Plays one of the <see cref="LetterClips"/> and answers how many seconds it takes.</summary>
    public float PlayAnimation(int index)
    {
        _AnimationHelper.PlayClip(index);
        return _AnimationHelper.GetCurrentClipLength();
    }

    /// <summary>Takes the colour of the player's theme.</summary>
    public abstract void UpdateColor();

    /// <summary>Ends what glows and sparkles on this letter.</summary>
    public virtual void ResetAllEffects()
    {
        ResetHighlightParticles();
        StopGlow();
    }

    public void ShowRenderers() => SetVisible(true);

    public void HideRenderers() => SetVisible(false);

    private void SetVisible(bool isVisible)
    {
        _AnimationHelper.Node.Active = isVisible;
        _Light.Node.Active = isVisible && _Light.Color.A > 0;
        foreach (var adornment in _Adornments)
            adornment.Active = isVisible && _AdornmentsVisible;
    }
}
