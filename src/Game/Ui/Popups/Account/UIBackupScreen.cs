/*
 * Shows what a found backup holds and lets the player accept or decline it. The opener passes the
 * backup and a callback in the push data; OnPush keeps the callback and fills the labels.
 * Recovering closes the popup, runs the callback and logs an update, while cancelling or closing
 * only logs that nothing was updated. Build makes the nodes once, and OnSetup connects the
 * buttons.
 */
namespace Tallowmere;

/// <summary>The player has come further on another device: asks whether to go on from there.</summary>
public sealed class UIBackupScreen : UIPopup
{
    private UIHeader _Header = null!;
    private TextButton _CancelButton = null!;
    private TextButton _ConfirmButton = null!;
    private Label _CoinsText = null!;
    private Label _HintText = null!;
    private Label _FanText = null!;
    private Label _BombText = null!;
    private Action? _OnRecoverConfirm;

    protected override bool CanBeSecondLevelPopup => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.LOGIN_BACKUP);
        // The screen is kept cached, so a push without a callback has to reset the field, or the
        // one from an earlier push would run.
        _OnRecoverConfirm = data?.TryGet(Constants.DataCallback, out Action? recover) == true ? recover : null;
        if (data?.TryGet(Constants.DataValue, out FirestoreManager.UserData? backup) == true && backup != null)
            UpdateLayout(backup);
        PushFinished();
    }

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        AnalyticsManager.LogBackup(isUpdated: false);
    }

    internal static void Build(Node root)
    {
        var screen = root.Add<UIBackupScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._Header = Kit.Header(window);
        Kit.Text(window, "Text", LocalizationKeyEnum.RESTORE_DESCRIPTION, 40).Balanced = true;
        var things = new Node("Things", window);
        things.Add<Row>(row => row.Spacing = 28);
        screen._CoinsText = Amount("Coins", GenericIcons.None, ButtonColor.Gold);
        screen._HintText = Amount("Hints", GenericIcons.Letter, ButtonColor.Blue);
        screen._FanText = Amount("Fans", GenericIcons.Wind, ButtonColor.Leaf);
        screen._BombText = Amount("Bombs", GenericIcons.Fire, ButtonColor.Coral);
        screen._ConfirmButton = Kit.TextButton(window, "RecoverButton", LocalizationKeyEnum.RECOVER);
        screen._CancelButton = Kit.TextButton(window, "CancelButton", LocalizationKeyEnum.CANCEL, ButtonColor.White);
        screen._CloseButtons.Add(Kit.CloseButton(window));

        // Makes one column with a sign above its number and returns the number's label for
        // UpdateLayout to fill. GenericIcons.None stands for the coin, which is drawn as a picture
        // instead of a tile.
        Label Amount(string name, GenericIcons icon, ButtonColor color)
        {
            var thing = new Node(name, things);
            thing.Add<Column>(column => column.Spacing = 12);
            if (icon == GenericIcons.None)
                new Node("Coin", thing).Sized(110, 110).Add(new Picture("art/coin"));
            else
                Kit.Tile(thing, "Sign", icon, color, 110);
            var label = Kit.Title(thing, "Amount", "", 44);
            label.Node.Add<LayoutElement>(element => element.PreferredWidth = 180);
            return label;
        }
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _Header.SetupTitle(LocalizationKeyEnum.PROGRESS_FOUND);
        // Cancel shares the path of the close button, so both are logged as a backup that wasn't
        // taken.
        _CancelButton.AddOnClickListener(OnCloseButton);
        _ConfirmButton.AddOnClickListener(OnRecoverButton);
    }

    private void OnRecoverButton()
    {
        // Calls the base method, because this class's own OnCloseButton would log the backup as
        // declined. The popup is asked to close before the callback runs.
        base.OnCloseButton();
        _OnRecoverConfirm?.Invoke();
        AnalyticsManager.LogBackup(isUpdated: true);
    }

    /// <summary>The level is the one that the player would go on with.</summary>
    private void UpdateLayout(FirestoreManager.UserData backup)
    {
        // The backup stores the last level completed, so 41 there is shown as level 42.
        _Header.SetupSubtitle(LocalizationKeyEnum.LEVEL_X, FontKeyEnum.None, backup.last_level_completed + 1);
        (_CoinsText.Text, _HintText.Text, _FanText.Text, _BombText.Text) =
            ($"{backup.coins}", $"{backup.hint_hint}", $"{backup.hint_fan}", $"{backup.hint_bomb}");
    }
}
