using System.Numerics;

namespace Tallowmere;

public sealed partial class UIDailyRewardPanelController
{
    private const int Days = 7;
    private const float StepWidth = 400;
    private const float MostStepHeight = 112;

    // Their shadows need room too.
    private const float LeastGap = 28;
    private const float GroundWidth = 60;
    private const float PathWidth = 36;

    private static readonly ThemeColors GroundColor = new("#D3E0CF", "#D5E2EC", "#12303E");

    private readonly List<DailyChallengeElement> _StepsContainers = [];
    private Label _PanelHeader = null!;
    private TextButton _CollectButton = null!;
    private Node _steps = null!;
    private Line _ground = null!;
    private Line _RewardPath = null!;

    internal static UIDailyRewardPanelController Build(Node parent)
    {
        var root = new Node("DailyReward", parent).Stretch();
        return root.Add<UIDailyRewardPanelController>(panel =>
        {
            panel._PanelHeader = Kit.Text(root, "TimeLeft", "", 38, FontWeight.Bold);
            panel._PanelHeader.Node.At(0.5f, 1).Sized(900, 160);
            panel._steps = new Node("Steps", root).Stretch(0, 164, 0, 208);
            panel._ground = new Node("Ground", panel._steps).Stretch().Add(new Line { IsSmooth = true });
            panel._ground.Node.Themed(GroundColor);
            panel._RewardPath = new Node("Path", panel._steps).Stretch().Add(new Line { IsSmooth = true, Color = "#F6A623" });
            for (var day = 1; day <= Days; day++)
            {
                var step = DailyChallengeElement.Build(panel._steps, $"Day{day}");
                step.SetLevel(day);
                step.SetCallback(panel.OnCollectButton);
                panel._StepsContainers.Add(step);
            }
            panel._CollectButton = Kit.TextButton(root, "CollectButton", LocalizationKeyEnum.COLLECT, ButtonColor.Green, 60);
            panel._CollectButton.Node.At(0.5f, 0, 0, 30).Sized(620, 140);
            panel._CollectButton.AddOnClickListener(panel.OnCollectButton);
        });
    }

    /// <summary>The days stand to the left and to the right of each other, the last one in the middle where there is room.</summary>
    protected override void OnResized()
    {
        var room = _steps.Size;
        // The first and the last one end where the room does, and those of a side don't touch.
        var height = Math.Min(MostStepHeight, (room.Y - 3 * LeastGap) / 4);
        var distance = (room.Y - height) / (Days - 1);
        var places = new Vector2[Days];
        for (var i = 0; i < Days; i++)
        {
            var x = i == Days - 1 && distance >= height + LeastGap ? 0 : (i % 2 == 0 ? -1 : 1) * (room.X - StepWidth - 40) / 2;
            places[i] = new Vector2(x, (room.Y - height) / 2 - distance * i);
            _StepsContainers[i].Node.At(0.5f, 0.5f, places[i].X, places[i].Y).Sized(StepWidth, height);
        }
        // Where the days are close, so are the turns of the path.
        var width = Math.Min(1, distance / (2 * GroundWidth));
        (_ground.Width, _RewardPath.Width) = (GroundWidth * width, PathWidth * width);
        _ground.SetPoints(places);
        _RewardPath.SetPoints(places);
        ShowFill();
    }

    private void ShowFill()
    {
        // It rests at a day while that is opened.
        var day = MathF.Floor(_path.Fill / 2);
        var way = day + Math.Clamp(_path.Fill - 2 * day, 0, 1);
        _RewardPath.To = Math.Max(0, way - 1) / (Days - 1);
    }
}
