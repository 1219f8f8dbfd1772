/*
 * Builds the collapsible cheats section and the rows in it. Build creates the panel, its button
 * and a hidden body, and Fill then adds the rows from top to bottom: a win button or a campaign
 * jump, the mode jumps, the steppers, the deeds and the switches. Steppers leave their label and
 * describer in _states, which the handler registered in OnStart rereads after an announcement.
 * Jump rows and switches refresh their own display at the press instead.
 */
namespace Tallowmere;

public sealed partial class CheatsController
{
    /// <summary>
    /// The deeds stand in two columns with a gap of 20, so a button is (768 - 20) / 2 = 374 wide.
    /// </summary>
    private const float Width = 768;

    private Node _ScrollContainer = null!;

    /// <summary>Stands before everything else in the settings, closed.</summary>
    public static void Build(Node rows)
    {
        var panel = Kit.Panel(rows, nameof(CheatsController), 48);
        panel.SiblingIndex = 0;
        panel.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (24, true, new Padding(36, 28)));
        var cheats = panel.Add<CheatsController>();
        // The lambda reads _ScrollContainer only when pressed, so the body may be created after
        // the button and still be what it opens.
        DevParts.Button(panel, "Cheats", ButtonColor.Violet, () => cheats._ScrollContainer.Active ^= true, 42);
        cheats._ScrollContainer = new Node("Body", panel, active: false);
        cheats._ScrollContainer.Add<Column>(column => (column.Spacing, column.StretchAcross) = (24, true));
        cheats.Fill(cheats._ScrollContainer);
    }

    private void Fill(Node body)
    {
        // Read once while building, so the choice holds as long as these rows live. CanJumpIn asks
        // the same question, which is why a running level gets the win button and no jump rows.
        if (IsInPlay)
            DevParts.Button(body, "Win This Level", ButtonColor.Green, WinLevel);
        else
            AddJump(body, $"<b>Campaign:</b> Level {Store.GetNextCampaignLevel()}", Cheats.JumpInCampaign);
        foreach (var mode in Cheats.JumpModes)
        {
            if (CanJumpIn(mode))
                AddJump(body, DescribeMode(mode), typed => Cheats.JumpInMode(mode, typed));
        }
        AddStepper(body, DescribeBrain, Cheats.ChangeBrainScore);
        AddStepper(body, DescribeDifficulty, Cheats.ChangeDifficulty);
        DevParts.Buttons(body, Width, Deeds);
        foreach (var (name, explanation, icon, isOn, turn) in Switches)
            AddSwitch(body, name, explanation, icon, isOn, turn);
    }

    /// <summary>A field for the number of a level, and below it what has come of it.</summary>
    private static void AddJump(Node body, string state, Func<string, string> jump)
    {
        var answer = Line(body, state);
        var row = new Node("Number", body);
        row.Add<Row>(it => it.Spacing = 20);
        var field = Kit.Field(row, "Level", "Level");
        field.Node.Add<LayoutElement>(element => (element.PreferredHeight, element.FlexibleWidth) = (96, 2));
        DevParts.Button(row, "Jump", ButtonColor.Green, Jump);
        field.Submitted += _ => Jump();

        // Both the button and a submission of the field end here. The text goes on as typed, with
        // parsing left to the jump, and whatever the jump returns replaces the state shown at
        // first.
        void Jump() => answer.Text = jump(field.Text);
    }

    private void AddStepper(Node body, Func<string> describe, Action<int> step)
    {
        var row = new Node("Stepper", body);
        row.Add<Row>(it => it.Spacing = 20);
        DevParts.Button(row, "-", ButtonColor.White, () => step(-1), 50);
        var state = Line(row, describe());
        state.Wraps = false;
        // A press does not write to the label itself. The step announces a change, and the label
        // is then described anew; at the end of the range nothing changes, so nothing is announced
        // and the old text stays right.
        _states.Add((state, describe));
        state.Node.Add<LayoutElement>(element => (element.PreferredWidth, element.FlexibleWidth) = (500, 0));
        DevParts.Button(row, "+", ButtonColor.White, () => step(1), 50);
    }

    private static void AddSwitch(Node body, string name, string explanation, GenericIcon icon, Func<bool> isOn, Action turn)
    {
        var toggle = Kit.ToggleRow(body, name, icon, ButtonColor.Violet);
        toggle.InitializeLiteral(name, explanation, isOn(), _ToggleSwitchSpeed);
        toggle.AddOnClickListener(() =>
        {
            turn();
            Vor.Save();
            Cheats.Announce();
            // Reads the state again after the turn instead of flipping the picture, so the toggle
            // shows what the setting has really become.
            toggle.SetToggle(isOn(), _ToggleSwitchSpeed);
        });
    }

    private static Label Line(Node parent, string text) => Kit.Text(parent, "State", text, 36);
}
