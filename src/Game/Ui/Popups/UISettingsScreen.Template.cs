using System.Numerics;

namespace Tallowmere;

public sealed partial class UISettingsScreen
{
    private UIHeader _Header = null!;
    private Node _Rows = null!;
    private ToggleButton _MusicToggle = null!;
    private ToggleButton _SFXToggle = null!;
    private ToggleButton _AmbientSFXToggle = null!;
    private ToggleButton _NotificationsToggle = null!;
    private ToggleButton _BatterySavingToggle = null!;
    private ToggleButton _ScreenShakeToggle = null!;
    private Node _QualityContainer = null!;
    private Label _QualityText = null!;
    private Slider _QualitySlider = null!;
    private TextButton _QualityConfirmButton = null!;
    private TextButton _FacebookButton = null!;
    private TextButton _LogoutButton = null!;
    private TextButton _InviteFriendsButton = null!;
    private TextButton _LanguageButton = null!;
    private TextButton _RateAppButton = null!;
    private TextButton _MoreGamesButton = null!;
    private TextButton _ContactUsButton = null!;
    private TextButton _PrivacyPolicyButton = null!;
    private TextButton _PrivacySettingsButton = null!;
    private Label _VersionText = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UISettingsScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._Header = Kit.Header(window);
        var rows = screen._Rows = Kit.ScrollingPart(window);
        screen._MusicToggle = Kit.ToggleRow(rows, "Music", GenericIcons.Music, ButtonColor.Violet);
        screen._SFXToggle = Kit.ToggleRow(rows, "Sounds", GenericIcons.Sound, ButtonColor.Blue);
        screen._AmbientSFXToggle = Kit.ToggleRow(rows, "Ambience", GenericIcons.Wind, ButtonColor.Leaf);
        screen._NotificationsToggle = Kit.ToggleRow(rows, "Notifications", GenericIcons.Clock, ButtonColor.Coral);
        screen._BatterySavingToggle = Kit.ToggleRow(rows, "BatterySaving", GenericIcons.Power, ButtonColor.Gold);
        screen._ScreenShakeToggle = Kit.ToggleRow(rows, "ScreenShake", GenericIcons.Drag, ButtonColor.Green);
        screen.BuildQuality(rows);
        screen.BuildButtons(rows);
        screen._VersionText = Kit.Text(rows, "Version", "", 30, ink: Palette.QuietInk);
        Kit.AddButton(screen._VersionText.Node);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }

    private void BuildQuality(Node rows)
    {
        _QualityContainer = Kit.Inset(rows, "Quality", 48);
        _QualityContainer.Add<Column>(column => (column.Spacing, column.StretchAcross, column.Padding) = (14, true, new Padding(36, 28)));
        Kit.Text(_QualityContainer, "Title", LocalizationKeyEnum.QUALITY, 42, FontWeight.Bold);
        Kit.Text(_QualityContainer, "Subtitle", LocalizationKeyEnum.QUALITY_DESC, 32, ink: Palette.QuietInk);
        _QualitySlider = Kit.Slider(_QualityContainer, "Level");
        (_QualitySlider.Least, _QualitySlider.Most, _QualitySlider.Step) = ((int)QualityLevel.Very_Low, (int)QualityLevel.Very_High, 1);
        _QualityText = Kit.Text(_QualityContainer, "Name", "", 38, FontWeight.Bold, Palette.SecondInk);
        _QualityConfirmButton = Kit.TextButton(_QualityContainer, "Confirm", LocalizationKeyEnum.CONFIRM, ButtonColor.Green, 42);
    }

    /// <summary>What brings something stands alone, the others side by side.</summary>
    private void BuildButtons(Node rows)
    {
        _FacebookButton = Kit.TextButton(rows, "LoginButton", LocalizationKeyEnum.LOGIN, ButtonColor.Blue, 44);
        _InviteFriendsButton = Kit.TextButton(rows, "InviteFriendsButton", LocalizationKeyEnum.INVITE_FRIENDS, ButtonColor.Gold, 44);
        _LanguageButton = Kit.TextButton(rows, "LanguageButton", LocalizationKeyEnum.LANGUAGE, ButtonColor.White, 44);
        var pairs = new Node("More", rows);
        pairs.Add<Grid>(grid =>
        {
            (grid.Columns, grid.CellSize, grid.Spacing, grid.RowSpacing) = (2, new Vector2(408, 112), 24, 32);
            grid.CentresLastRow = true;
        });
        _RateAppButton = Kit.TextButton(pairs, "RateAppButton", LocalizationKeyEnum.APP_RATER, ButtonColor.White, 38);
        _ContactUsButton = Kit.TextButton(pairs, "ContactUsButton", LocalizationKeyEnum.SUPPORT, ButtonColor.White, 38);
        _PrivacyPolicyButton = Kit.TextButton(pairs, "PrivacyPolicyButton", LocalizationKeyEnum.PRIVACY_POLICY, ButtonColor.White, 38);
        _PrivacySettingsButton = Kit.TextButton(pairs, "PrivacySettingsButton", LocalizationKeyEnum.PRIVACY_SETTINGS, ButtonColor.White, 38);
        _MoreGamesButton = Kit.TextButton(pairs, "MoreGamesButton", LocalizationKeyEnum.MORE_GAMES_V2, ButtonColor.White, 38);
        _LogoutButton = Kit.TextButton(pairs, "LogoutButton", LocalizationKeyEnum.LOGOUT, ButtonColor.White, 38);
    }
}
