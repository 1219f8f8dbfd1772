using System.Numerics;

namespace Tallowmere;

/// <summary>A word that lies below its saying. It follows the finger to a gap, or is tapped and then the gap.</summary>
public sealed class WordBlock : Component, IDraggable
{
    private const float Fade = 0.2f;
    private const float Radius = 28;

    private const float Raised = 1.08f;

    private Shape _Face = null!;
    private Label _Text = null!;

    public DragChip Chip { get; private set; } = null!;

    /// <summary>Says whether the word can be picked up now.</summary>
    public Func<bool> CanMove { get; set; } = static () => true;

    public Action? PickedUp { get; set; }

    /// <summary>A finger holds it.</summary>
    public bool IsCarried { get; private set; }

    /// <summary>The finger has carried it on.</summary>
    public Action<Vector2>? Moved { get; set; }

    public Action? LetGo { get; set; }

    /// <summary>Takes taps.</summary>
    public Button Button { get; private set; } = null!;

    /// <summary>The room that a word takes, in sizes of its letters.</summary>
    public static Vector2 RoomOf(Label ruler, DragChip chip)
    {
        ruler.Text = Written(chip);
        return new Vector2(ruler.PreferredSize().X / ruler.Size + 1.1f, 1.9f);
    }

    public static WordBlock Build(Node parent, DragChip chip, float letterSize, Vector2 size)
    {
        var node = new Node($"Word_{chip.Word}", parent);
        Kit.Inset(node, "Placeholder", Radius).Stretch();
        var body = new Node("Body", node).Stretch();
        var face = body.Add(new Shape(BlocksWorldGridItem.MatFaces.Nature, Radius));
        body.Themed(BlocksWorldGridItem.MatFaces);
        var text = Kit.Title(body, "Text", Written(chip), letterSize);
        (text.Wraps, text.ReadsTags) = (false, false);
        text.Node.Stretch(10, 0, 10, 0);
        node.Size = size;
        return body.Add<WordBlock>(it =>
        {
            (it.Chip, it._Face, it._Text, it.Button) = (chip, face, text, body.Add<Button>());
            it.Button.StateChanged += () => FocusRim.Follow(it.Button, body);
            body.Active = !chip.IsUsed;
        });
    }

    public void SetSelected(bool isSelected)
    {
        var theme = Vor.ConfigData.CurrentTheme;
        _Face.Style = isSelected ? Palette.Button(ButtonColor.Gold) : BlocksWorldGridItem.MatFaces.Of(theme);
        _Text.Color = isSelected ? Palette.GoldInk : Palette.Ink.Of(theme);
        Node.ScaleTo(isSelected ? Raised : 1, Fade).Ease(Eases.OutBack);
    }

    /// <summary>Goes when its word is used, and leaves its place empty.</summary>
    public void Refresh()
    {
        if (!Chip.IsUsed || !Node.Active)
            return;
        Button.Interactable = false;
        Node.FadeTo(0, Fade).Then(() => Node.Active = false);
    }

    public bool TakesDrag(Pointer pointer) => !Chip.IsUsed && CanMove();

    public void OnDragStart(Pointer pointer)
    {
        AudioManager.PlaySFX(SFXKeysEnum.Word_Crossed_Out_02);
        SetSelected(true);
        IsCarried = true;
        PickedUp?.Invoke();
        Node.GetOrAdd<OverrideCanvasPosition>().Apply(OnBoardingManager.RaisedOrder);
        App.Tweens.Stop(this, nameof(Node.Sway));
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        Node.Sway = Node.Parent!.ToLocal(pointer.Position) - Node.Parent.ToLocal(pointer.PressedAt);
        Moved?.Invoke(pointer.Position);
    }

    public void OnDragEnd(Pointer pointer)
    {
        Node.Get<OverrideCanvasPosition>()?.Restore();
        IsCarried = false;
        SetSelected(false);
        LetGo?.Invoke();
        if (!Chip.IsUsed)
            App.Tweens.To(() => Node.Sway, Vector2.Zero, Fade, sway => Node.Sway = sway).On(this, nameof(Node.Sway));
    }

    /// <summary>Small letters, since a capital would tell where the word belongs. Where every noun has one, all letters are capitals.</summary>
    private static string Written(DragChip chip) => LocalizationManager.Instance.CapitalizesNouns ? chip.Word.ToCapitals() : chip.Word;
}
