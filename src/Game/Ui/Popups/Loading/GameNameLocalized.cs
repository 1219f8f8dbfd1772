using System.Numerics;

namespace Tallowmere;

/// <summary>The game's name in one language: the logo, and below it a line that writes itself.</summary>
public sealed class GameNameLocalized : Component
{
    private const float _TextDelay = 0.5f;
    private const float _TextSpeed = 0.02f;

    private string _InitialGameString = "";

    public string Code { get; private set; } = "";
    public Label _GameText { get; private set; } = null!;
    public AnimationHelper _GameLogo { get; private set; } = null!;
    public List<ParticlePlayer> _ParticlePlayers { get; } = [];

    public static GameNameLocalized Build(Node parent, string code)
    {
        var names = LocalizationManager.Instance.GetInGameLocalizedAppName(code);
        var node = new Node($"Game_Name_{code}", parent).Stretch();
        var logo = new Node("Logo", node).At(0.5f, 1).Sized(960, 252);
        // The drawing says the name as it is in English; another name is written.
        if (names.Name01 == LocalizationManager.Instance.GetInGameLocalizedAppName(Constants.DefaultLanguageCode).Name01)
            logo.Add(new Picture("art/logo"));
        else
            Kit.OnScenery(logo, "Name", names.Name01, 130).Node.Stretch();
        var text = Kit.OnScenery(node, "Text", names.Name02, 54);
        text.Node.At(0.5f, 0).Sized(960, 76);
        return node.Add<GameNameLocalized>(it =>
        {
            (it.Code, it._GameText, it._InitialGameString) = (code, text, names.Name02);
            it._GameLogo = logo.Add(new AnimationHelper(
                new Clip("Entry", 0.5f, (drawing, t) => (drawing.Opacity, drawing.Scale) = (Math.Min(1, t * 3), new Vector2(0.7f + 0.3f * Eases.OutBack(t)))),
                new Clip("Exit", 0.2f, (drawing, t) => (drawing.Opacity, drawing.Scale) = (1 - t, new Vector2(1 - 0.1f * t)))));
        });
    }

    public void PlayEntryAnimation() => _GameLogo.PlayClip(0);

    public void PlayExitAnimation() => _GameLogo.PlayClip(1);

    /// <summary>Lays the line out and shows nothing of it yet.</summary>
    public void OnLanguageChanged() => TextWriter.SetupText(_GameText, _InitialGameString);

    public void AnimateTopText() => TextWriter.AddWriter(_GameText, _InitialGameString, _TextSpeed, startDelay: _TextDelay);

    public void OnFocus() => _ParticlePlayers.ForEach(static player => player.PlayParticle());

    public void OnFocusLost() => _ParticlePlayers.ForEach(static player => player.StopParticle());
}
