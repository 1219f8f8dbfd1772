namespace Tallowmere;

/// <summary>Announces a hint, a new category or some praise over the board. Whoever asked for it goes on when it has gone.</summary>
public sealed partial class UIGameSpacerScreen : UIPassingScreen
{
    private const float PraiseDelay = 1;
    private const float HintDelay = 0.15f;

    private UIHeader _UIHeader = null!;
    private Node _Container = null!;
    private GameSpacerType _Type;
    private Action? _OnExit;
    private int _Amount;
    private string _Title = "";
    private string _Subtitle = "";
    private bool _AllowFastExit;

    public override void OnPush(Data? data)
    {
        _Type = Read<GameSpacerType>(data, Constants.DataType);
        _Amount = Read<int>(data, Constants.DataValue);
        _Title = Read<string>(data, Constants.DataName) ?? "";
        _Subtitle = Read<string>(data, Constants.DataSubtitle) ?? "";
        _OnExit = Read<Action>(data, Constants.DataCallback);
        _AllowFastExit = Read<bool>(data, Constants.DataAllowFastExit);
        ExcludeFromPopTo = Read<bool>(data, Constants.DataExcludeFromPopTo);
        _Container.CatchesPointer = _AllowFastExit;
        _UIHeader.SetupLeftIcons(IconsProvider.GetMainSprite(_Type switch
        {
            GameSpacerType.Hint => GenericIcons.Light_V2,
            GameSpacerType.Fan => GenericIcons.Wind,
            GameSpacerType.Bomb => GenericIcons.Bomb,
            _ => GenericIcons.Corner_01,
        }));
        SetupStrings();
        PushFinished();
    }

    public override void OnPop()
    {
        _OnExit?.Invoke();
        base.OnPop();
    }

    public override void OnCloseButton()
    {
        if (_AllowFastExit)
            Leave();
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        LeaveAfter(ReadingSeconds + _Type switch
        {
            GameSpacerType.Category => 0,
            GameSpacerType.MotivationString => PraiseDelay,
            _ => HintDelay,
        });
    }

    private static T? Read<T>(Data? data, string key) => data != null && data.TryGet(key, out T? value) ? value : default;

    private void SetupStrings()
    {
        switch (_Type)
        {
            case GameSpacerType.Hint:
                Show(LocalizationKeyEnum.HINT, LocalizationKeyEnum.HIGHLIGHT_EFFECT);
                break;
            case GameSpacerType.Fan:
                Show(LocalizationKeyEnum.FAN, LocalizationKeyEnum.FAN_EFFECT);
                break;
            case GameSpacerType.Bomb:
                Show(LocalizationKeyEnum.BOMB, LocalizationKeyEnum.BOMB_EFFECT);
                break;
            case GameSpacerType.MotivationString:
                _UIHeader.SetupTitle(_Title);
                _UIHeader.SetupSubtitle(_Subtitle);
                break;
            default:
                _UIHeader.SetupTitle(_Store?.GetSubChapterForCurrentLevel()?.Title.GetTitle());
                _UIHeader.SetupSubtitleWithColor(LocalizationKeyEnum.NEW_CATEGORY, FontKeyEnum.None, 1, MiscellaneousProvider.GetYellowColorHex());
                break;
        }

        void Show(LocalizationKeyEnum title, LocalizationKeyEnum effect)
        {
            _UIHeader.SetupTitle(title);
            _UIHeader.SetupSubtitleWithColor(effect, FontKeyEnum.None, 2, MiscellaneousProvider.GetYellowColorHex(), _Amount);
        }
    }
}
