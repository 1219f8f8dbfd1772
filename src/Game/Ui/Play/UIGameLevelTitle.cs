namespace Tallowmere;

/// <summary>Writes the title of a level over the board, letter by letter. Without a title it announces the category that begins.</summary>
public sealed partial class UIGameLevelTitle : UIPassingScreen
{
    private const float _TextWriterSpeed = 0.025f;
    private const float _TextWriterFasterSpeed = 0.015f;
    private const float _TextWriterStartDelay = 0.5f;
    private const float _TextWriterDelayBetweenTexts = 0.25f;
    private const int _LongTitleThreshold = 14;
    private const float TitleSize = 64;
    private const float SmallSize = 44;
    private const float OneLineDelay = 0.45f;
    private const float TwoLinesDelay = 0.65f;

    private Label _TitleString01 = null!;
    private Label _TitleString02 = null!;
    private Node _Spacer = null!;
    private Action? _OnExit;
    private float _stay;

    public override void OnPush(Data? data)
    {
        _OnExit = data?.TryGet(Constants.DataCallback, out Action? callback) == true ? callback : null;
        var title = data?.TryGet(Constants.DataName, out string? first) == true ? first ?? "" : "";
        var second = data?.TryGet(Constants.DataSubtitle, out string? other) == true ? other ?? "" : "";
        if (title == "")
        {
            title = LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.NEW_CATEGORY);
            second = _Store?.GetSubChapterForCurrentLevel()?.Title.GetTitle() ?? "";
        }
        Write(title, second);
        PushFinished();
    }

    public override void OnPop()
    {
        _OnExit?.Invoke();
        base.OnPop();
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        LeaveAfter(_stay);
    }

    private void Write(string title, string second)
    {
        var isLong = title.Length > _LongTitleThreshold;
        _TitleString01.Node.Active = second != "" || !isLong;
        _TitleString02.Node.Active = second != "" || isLong;
        _Spacer.Active = second != "";
        _TitleString01.Size = second == "" ? TitleSize : SmallSize;
        var start = _TextWriterStartDelay;
        if (second == "")
        {
            var speed = isLong ? _TextWriterFasterSpeed : _TextWriterSpeed;
            TextWriter.AddWriter(isLong ? _TitleString02 : _TitleString01, Utilities.AsPlainText(title), speed, startDelay: start);
            _stay = start + title.Length * speed + ReadingSeconds + OneLineDelay;
            return;
        }
        TextWriter.AddWriter(_TitleString01, Utilities.AsPlainText(title), _TextWriterSpeed, startDelay: start, onCompleteAction: () => _Spacer.Pulse(1.4f));
        start += title.Length * _TextWriterSpeed + _TextWriterDelayBetweenTexts;
        TextWriter.AddWriter(_TitleString02, Utilities.AsPlainText(second), _TextWriterFasterSpeed, startDelay: start);
        _stay = start + second.Length * _TextWriterFasterSpeed + ReadingSeconds + TwoLinesDelay;
    }
}
