using System.Numerics;

namespace Tallowmere;

/// <summary>The same line as something that the mascot says, under the thing that it speaks of.</summary>
public sealed partial class UIGameBrainMessageScreen : UIGameMessageScreen
{
    private const int _DefaultFontSize = 50;
    private const int _SmallFontSize = 42;
    private const int _CharacterCountThreshold = 34;
    private const float BrainSize = 136;

    private readonly List<AnimatorPreSet> _PositiveSets = [BrainPoses.Cheer, BrainPoses.LookAbout];
    private readonly List<AnimatorPreSet> _NegativeSets = [BrainPoses.Console];
    private UIBrain _UIBrain = null!;

    public override void OnPush(Data? data)
    {
        Read(data);
        _AllowAutoExit = data?.TryGet(Constants.DataAllowFastExit, out bool allowed) != true || allowed;
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_02);
        ShowBrain(data?.TryGet(Constants.DataNegativeSet, out bool isSorry) == true && isSorry);
        var isOverTitle = TryPlaceOverTitle();
        SetupText();
        if (!isOverTitle)
        {
            _MessageText.Size = _MessageText.Characters.Length < _CharacterCountThreshold ? _DefaultFontSize : _SmallFontSize;
            if (_MessageData?.AnchorTarget is { IsAlive: true } target)
                PlaceUnder(target);
        }
        // The mascot stands beside its words.
        var column = _MessageText.Node.Parent!.Get<Column>()!;
        var scale = isOverTitle ? 0.72f : 1;
        _UIBrain.Node.Scale = new Vector2(scale);
        column.Padding = column.Padding with { Left = BrainSize * scale + 16 };
        PushFinished();
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        if (!_AllowAutoExit)
            App.Input.PointerPressed += OnTouch;
    }

    protected override void OnPopFinished()
    {
        App.Input.PointerPressed -= OnTouch;
        base.OnPopFinished();
    }

    private void ShowBrain(bool isSorry)
    {
        var isAsleep = _MessageData is { IsSaidAsleep: true };
        _UIBrain.Setup(isAsleep ? 1 : Vor.BrainData.BrainScore);
        _UIBrain.Show();
        if (isAsleep)
        {
            _UIBrain.ApplyAnimatorSet(BrainPoses.Rest);
            return;
        }
        var sets = isSorry ? _NegativeSets : _PositiveSets;
        _UIBrain.ApplyAnimatorSet(sets[App.Random.Range(0, sets.Count)]);
    }

    private void OnTouch(Pointer _) => Leave();

    private void PlaceUnder(Node target)
    {
        const float distance = 24;
        Layout.Rebuild(_Container);
        _Container.WorldPosition = _Container.WorldPosition with { Y = target.WorldRect.Min.Y - distance - _Container.Height / 2 };
    }
}
