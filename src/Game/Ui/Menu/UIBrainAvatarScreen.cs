namespace Tallowmere;

/// <summary>
/// The page for the mascot's own pictures. Its grid is empty: what the player has won is worn from <see cref="UIProfileAvatarScreen"/>.
/// </summary>
public sealed class UIBrainAvatarScreen : UIAvataresScreen
{
    public void OnAvatarClicked(AvatarEnum avatar) => Vor.AvatarData.CurrentAvatar = avatar;

    protected override List<GridData> BuildGridData() => [];

    protected override void SetupStrings()
    {
        _UIHeader.SetupTitle(LocalizationKeyEnum.None);
        _UIHeader.SetupSubtitle(LocalizationKeyEnum.SELECT_BRAIN);
    }
}
