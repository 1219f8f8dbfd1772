namespace Tallowmere;

/// <summary>The same line as something that the mascot says, under the thing that it speaks of.</summary>
public sealed partial class UIGameBrainMessageScreen : UIGameMessageScreen
{
    private const int _DefaultFontSize = 50;
    private const int _SmallFontSize = 42;
    private const int _CharacterCountThreshold = 34;

    public override void OnPush(Data? data)
    {
        Read(data);
        _AllowAutoExit = data?.TryGet(Constants.DataAllowFastExit, out bool allowed) != true || allowed;
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_02);
        SetupText();
        if (!TryPlaceOverTitle())
        {
            _MessageText.Size = _MessageText.Characters.Length < _CharacterCountThreshold ? _DefaultFontSize : _SmallFontSize;
            if (_MessageData?.AnchorTarget is { IsAlive: true } target)
                PlaceUnder(target);
        }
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

    private void OnTouch(Pointer _) => Leave();

    private void PlaceUnder(Node target)
    {
        const float distance = 24;
        Layout.Rebuild(_Container);
        _Container.WorldPosition = _Container.WorldPosition with { Y = target.WorldRect.Min.Y - distance - _Container.Height / 2 };
    }
}
