using System.Numerics;

namespace Tallowmere;

/// <summary>One letter of a word that is still to find: first its empty place, then the letter itself.</summary>
public sealed class MainWordLetter : Component
{
    private const int Intro = 0;
    private const int Outro = 1;
    private const int Hidden = 2;
    private const int Unlock = 3;
    private const int Shake = 4;

    private const float Size = 56;

    private Node _body = null!;
    private Label _LetterLabel = null!;
    private AnimationHelper _LetterOffAnimation = null!;
    private AnimationHelper _LetterOnAnimation = null!;

    public char Letter { get; private set; }

    public bool IsLetterVisible { get; private set; }

    public static MainWordLetter Build(Node parent)
    {
        var node = new Node("Letter", parent).Sized(Size, Size);
        var body = new Node("Body", node).Sized(Size, Size);
        var off = new Node("Place", body).Sized(Size, Size);
        off.Add(new Shape(Palette.LetterPlace.Nature, 14)).Node.Themed(Palette.LetterPlace);
        var on = new Node("Block", body).Sized(Size, Size);
        new Node("Face", on).At(0.5f, 0.5f, 0, 2).Sized(Size - 2, Size - 4).Add(new Shape(BlocksWorldGridItem.Faces.Nature, 14)).Node.Themed(BlocksWorldGridItem.Faces);
        var label = Kit.Text(on, "Text", "", 44, FontWeight.ExtraBold);
        (label.Wraps, label.ReadsTags) = (false, false);
        label.Node.At(0.5f, 0.5f, 0, 2).Sized(Size, Size);
        return node.Add<MainWordLetter>(it =>
            (it._body, it._LetterLabel, it._LetterOffAnimation, it._LetterOnAnimation) =
                (body, label, off.Add(new AnimationHelper(Clips)), on.Add(new AnimationHelper(Clips))));
    }

    public void Initialize(char letter)
    {
        (Letter, IsLetterVisible) = (letter, false);
        _LetterLabel.Text = letter.ToCapital().ToString();
        _LetterOffAnimation.PlayClip(Hidden);
        _LetterOnAnimation.PlayClip(Hidden);
    }

    public void RunEntryAnimations(bool isCorrect)
    {
        IsLetterVisible = isCorrect;
        _LetterOnAnimation.PlayClip(isCorrect ? Intro : Hidden);
        _LetterOffAnimation.PlayClip(isCorrect ? Hidden : Intro);
    }

    /// <summary>The letter comes to light.</summary>
    public void RunUnlockAnimation(bool playParticle)
    {
        if (!IsLetterVisible)
        {
            _LetterOnAnimation.PlayClip(Unlock);
            _LetterOffAnimation.PlayClip(Outro);
        }
        IsLetterVisible = true;
        if (playParticle)
            MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.HintEffect, Node);
    }

    public void RunShakeAnimation() => _LetterOffAnimation.PlayClip(Shake);

    public void RunExitCorrectAnimation() => _LetterOnAnimation.PlayClip(Outro);

    /// <summary>Makes the letter as large as its line allows.</summary>
    public void AdjustSize(float size)
    {
        Node.Size = new Vector2(size);
        _body.Scale = new Vector2(size / Size);
    }

    private static readonly Clip[] Clips =
    [
        new(nameof(Intro), 0.2f, static (it, t) => Pose(it, Math.Min(1, 2 * t), 0.6f + 0.4f * Eases.OutBack(t), 0)),
        new(nameof(Outro), 0.16f, static (it, t) => Pose(it, 1 - t, 1 - 0.2f * t, 0)),
        new(nameof(Hidden), 0, static (it, _) => Pose(it, 0, 1, 0)),
        new(nameof(Unlock), 0.3f, static (it, t) => Pose(it, Math.Min(1, 3 * t), 0.4f + 0.6f * Eases.OutBack(t), 0)),
        new(nameof(Shake), 0.3f, static (it, t) => Pose(it, 1, 1, 7 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t))),
    ];

    private static void Pose(Node layer, float opacity, float scale, float x) =>
        (layer.Opacity, layer.Scale, layer.Sway) = (opacity, new Vector2(scale), new Vector2(x, 0));
}
