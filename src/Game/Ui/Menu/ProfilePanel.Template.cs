using System.Numerics;

namespace Tallowmere;

public sealed partial class ProfilePanel
{
    private readonly List<Label> _statValues = [];
    private Picture _Avatar = null!;
    private Node _AvatarBadge = null!;
    private TextField _UsernameField = null!;
    private Label _UsernamePlaceholder = null!;
    private Label _PointsValue = null!;
    private UIBrain _BrainIcon = null!;
    private Label _BrainTitle = null!;
    private Label _BrainRank = null!;
    private ProgressBar _BrainEnergyFill = null!;

    internal static ProfilePanel Build(Node parent)
    {
        var root = new Node("Profile", parent);
        root.Add<Column>(column => (column.Spacing, column.StretchAcross) = (14, true));
        return root.Add<ProfilePanel>(panel =>
        {
            panel.BuildPerson(Card("Person", 280));
            panel.BuildMind(Card("Mind", 190));
            panel.BuildStatistics(root);
        });

        Node Card(string name, float height)
        {
            var card = new Node(name, root);
            card.Add<LayoutElement>(element => element.PreferredHeight = height);
            return card;
        }
    }

    private void BuildPerson(Node card)
    {
        var (button, face) = Kit.Body(card, "AvatarButton", ButtonColor.Violet, 76);
        button.At(0, 0.5f, 6, 0).Sized(264, 264).Get<Button>().AddOnClickListener(OnEditAvatarButton);
        new Node("Ground", face).Stretch(16, 16, 16, 16).Add(new Shape(new ShapeStyle("#F3ECFF", "#DCCBF7"), 62));
        _Avatar = new Node("Avatar", face).Stretch(26, 26, 26, 26).Add(new Picture());
        Kit.Tile(button, "Edit", GenericIcons.Next, ButtonColor.Green, 66).At(1, 0, -14, 22, new Vector2(0.5f));
        _AvatarBadge = Kit.Badge(button, "Badge", "!").Node.Parent!;

        var title = Kit.Text(card, "Title", LocalizationKeyEnum.PROFILE_EDIT, 36, FontWeight.Bold, Palette.SecondInk);
        title.Align = TextAlign.Left;
        title.Node.Stretch(300, 0, 10, 224);
        _UsernameField = Kit.Field(card, "Username");
        _UsernameField.Node.At(0, 1, 300, -64).Sized(616, 100);
        _UsernameField.Limit = UsernameProvider.GetCharacterLimit();
        _UsernameField.Submitted += OnUsernameSubmit;
        _UsernameField.Left += OnUsernameLeft;
        // It is the player's own name, not an example.
        _UsernamePlaceholder = _UsernameField.Placeholder!.Get<Label>()!;
        _UsernamePlaceholder.Node.Themed(Palette.Ink);
        (_, _PointsValue) = Figure(card, LocalizationKeyEnum.BRAIN_POINTS);
        _PointsValue.Node.Parent!.At(0, 0, 300, 10).Sized(616, 84);
    }

    private void BuildMind(Node card)
    {
        _BrainIcon = UIBrain.Build(card, "Brain");
        _BrainIcon.Node.At(0, 0.5f, 48, 0).Sized(180, 180);
        _BrainTitle = Line("Mood", 34, FontWeight.Bold, Palette.SecondInk, 6);
        _BrainRank = Line("Rank", 52, FontWeight.ExtraBold, Palette.Ink, 52);
        _BrainEnergyFill = Kit.Bar(card, "Energy");
        _BrainEnergyFill.Node.At(0, 0, 300, 14).Sized(616, 48);

        Label Line(string name, float size, FontWeight weight, ThemeColors ink, float top)
        {
            var label = Kit.Text(card, name, "", size, weight, ink);
            (label.Align, label.Wraps) = (TextAlign.Left, false);
            label.Node.At(0, 1, 300, -top).Sized(616, size * 1.3f);
            return label;
        }
    }

    private void BuildStatistics(Node root)
    {
        foreach (var (name, _) in Statistics)
        {
            var (row, value) = Figure(root, name);
            row.Add<LayoutElement>(element => element.PreferredHeight = 84);
            _statValues.Add(value);
        }
    }

    /// <summary>A number with its name, on a quiet ground.</summary>
    private static (Node Row, Label Value) Figure(Node parent, LocalizationKeyEnum key)
    {
        var row = Kit.Inset(parent, $"{key}", 42);
        var name = Kit.Text(row, "Name", key, 36, FontWeight.SemiBold, Palette.SecondInk);
        (name.Align, name.Wraps) = (TextAlign.Left, false);
        name.Node.Stretch(36, 0, 230, 0);
        var value = Kit.Title(row, "Value", "", 42);
        (value.Align, value.Wraps) = (TextAlign.Right, false);
        value.Node.At(1, 0.5f, -36, 0).Sized(200, 60);
        return (row, value);
    }
}
