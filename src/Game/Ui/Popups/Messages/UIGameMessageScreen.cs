using System.Numerics;

namespace Tallowmere;

/// <summary>A short line over the game, which goes when it has been read.</summary>
public partial class UIGameMessageScreen : UIPassingScreen
{
    private const float _TextDelay = 0.35f;
    private const float _TextSpeed = 0.005f;

    private const float LargeSize = 50;
    private const float SmallSize = 36;

    private const float TitleWidth = 940;
    private const float TitleBottom = 242;
    private const float AboveBoard = 40;

    private static readonly char[] SentenceEnds = ['!', '?', '.'];

    private bool _isOverTitle;

    protected Node _Container { get; set; } = null!;
    protected Label _MessageText { get; set; } = null!;
    protected QuickMessageData? _MessageData { get; private set; }

    /// <summary>It goes by itself.</summary>
    protected bool _AllowAutoExit { get; set; }

    public override void OnPush(Data? data)
    {
        Read(data);
        if (!TryPlaceAboveBoard() && !TryPlaceOverTitle())
        {
            _Container.Anchor = new Vector2(0.5f, _MessageData?.AnchorPoint switch
            {
                QuickMessageAnchorPoint.Top => 0.8f,
                QuickMessageAnchorPoint.Bottom => 0.25f,
                _ => 0.6f,
            });
        }
        SetupText();
        PushFinished();
    }

    protected void Read(Data? data)
    {
        _AllowAutoExit = true;
        _MessageData = data?.TryGet(Constants.DataMessage, out QuickMessageData? message) == true ? message : null;
        ExcludeFromPopTo = _MessageData is { ExcludeFromPopTo: true };
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        if (_AllowAutoExit)
            LeaveAfter(ReadingSeconds + (_MessageData?.OnScreenDelay ?? 0));
    }

    /// <summary>Once the letters are there it stands for a moment where the title is: no letter and no word to find may be covered.</summary>
    protected bool TryPlaceOverTitle()
    {
        _isOverTitle = _Store is { IsLevelOpen: true } && _Store.GetActiveGameState() != GameState.BoardActive && UIManager.Instance.FocusOwner is not UIPopup;
        _Container.Pivot = new Vector2(0.5f, _isOverTitle ? 0 : 0.5f);
        _Container.Anchor = new Vector2(0.5f, _isOverTitle ? 1 : 0.6f);
        _Container.Position = _isOverTitle ? new Vector2(App.Own<BoardRoom>().Middle, -TitleBottom) : default;
        _Container.Width = _isOverTitle ? TitleWidth : Kit.NoticeWidth;
        _MessageText.Node.Parent!.Get<Column>()!.Padding = _isOverTitle ? new Padding(26, 12) : Kit.NoticePadding;
        _MessageText.Size = _isOverTitle ? SmallSize : LargeSize;
        return _isOverTitle;
    }

    /// <summary>Between the words to find and the letters there is room for one line, which covers neither.</summary>
    private bool TryPlaceAboveBoard()
    {
        if (_Store is not { InSearchMode: true } || !TryPlaceOverTitle())
            return false;
        _Container.Pivot = new Vector2(0.5f);
        _Container.WorldPosition = new Vector2(App.Own<BoardRoom>().Middle, App.Own<BoardRoom>().PageTop.Y + AboveBoard);
        return true;
    }

    protected void SetupText()
    {
        var text = Compose();
        if (_MessageData is { AnimateText: true })
            TextWriter.AddWriter(_MessageText, text, _TextSpeed, startDelay: _TextDelay);
        else
            _MessageText.Text = text;
    }

    private string Compose()
    {
        if (_MessageData is not { } message)
            return "";
        var args = Array.ConvertAll(message.Args, arg => arg is string text ? Utilities.AsPlainText(text) : arg);
        var line = LocalizationManager.Instance.GetTextValue(message.Key, args);
        // Each sentence gets a line, before colours put dots of their own into it. Over a title there is room for one.
        if (!_isOverTitle && Utilities.ContainsAnyCharInMiddle(line, SentenceEnds))
            line = Utilities.AddNewlineAfterChar(line, SentenceEnds).Replace("\n", " \n");
        return message.ColorData is { UseColor: true } color
            ? Utilities.FormatWordAtIndexsWithColor(line, color.ColorIndexs, color.ColorHex, color.InvertIndex)
            : line;
    }
}
