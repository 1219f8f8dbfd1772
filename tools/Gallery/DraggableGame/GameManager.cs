using Tallowmere.GameModes;

namespace Tallowmere.DraggableGame;

/// <summary>Words to drag without a game around them: one saying after the other, with hints for nothing. It only remembers which saying is next.</summary>
public sealed partial class GameManager : Component
{
    private const float RevealHintThreshold = 0.15f;
    private const float EliminateDistractorsThreshold = 0.3f;
    private const float WinDelay = 0.25f;
    private const float CompletionStep = 0.2f;

#if DEBUG
    private const bool IsForDevelopers = true;
#else
    private const bool IsForDevelopers = false;
#endif

    private readonly RoutineSlot _autoComplete = new();
    private GenericGameData _GameData = null!;
    private ContentType _ContentType;
    private QuoteData? _quote;
    private int _index;

    /// <summary>The key E puts the words back. Only builds for developers know it.</summary>
    public bool HasShortcut { get; set; } = IsForDevelopers;

    /// <summary>Null where there is nothing to play.</summary>
    public SceneWords? Words { get; private set; }

    private static string Language => ConfigData.LanguageOfPlay;

    /// <summary>Begins with the saying that comes after the last one that was finished.</summary>
    public void Initialize(ContentType contentType)
    {
        _ContentType = contentType;
        _GameData = GenericGameData.Load("draggable_game_data");
        _WinPanelController.Hide(instant: true);
        SetupLevel();
    }

    /// <summary>Goes on to the next saying.</summary>
    public void RestartGame()
    {
        _WinPanelController.Hide(instant: false);
        SetupLevel();
    }

    public void RevealLettersHint(float revealThreshold)
    {
        Words?.RevealLetters(revealThreshold);
        _Table.Refresh();
    }

    public void EliminateDistractors(float eliminationThreshold)
    {
        Words?.EliminateDistractors(eliminationThreshold);
        _Table.Refresh();
    }

    protected override void OnEnable() => App.Input.KeyPressed += OnKey;

    protected override void OnDisable() => App.Input.KeyPressed -= OnKey;

    protected override void OnStart() =>
        Run(LabeledAssetManager.Instance.LoadFolder([AssetGroupLabel.BACKGROUNDS_LOCAL], _WinPanelController.Backgrounds.AddRange));

    private void SetupLevel()
    {
        _autoComplete.Stop();
        (Words, _quote) = (null, null);
        var isProverb = _ContentType == ContentType.Idioms;
        if (new NewDataDatabase(App.Content, isProverb ? "proverbs.txt" : "quotes.txt").GetLocalizedContent(Language) is not { } table)
        {
            App.Log.Error("Erro ao carregar quotes");
            return;
        }
        var quotes = QuoteData.ReadTable(table, _ContentType);
        if (quotes.Count == 0)
        {
            App.Log.Error("Nenhuma frase foi carregada do CSV.");
            return;
        }
        _index = _GameData.LastPlayed < quotes.Count ? _GameData.LastPlayed : 0;
        _quote = quotes[_index];
        App.Log.Message($"Frase selecionada: {_quote.Quote} - {_quote.Author}");
        Words = new SceneWords(_quote.Quote, LoadDistractors());
        ShowLevel();
    }

    private DragDistractors LoadDistractors()
    {
        var distractors = DragDistractors.Read(App.Content, Language);
        if (distractors.Words.Count == 0)
            App.Log.Error("Erro ao carregar o arquivo distractors.csv dos Resources.");
        return distractors;
    }

    private void CheckCompletion()
    {
        if (Words is not { IsCompleted: true })
            return;
        _GameData.LastPlayed = _index + 1;
        _GameData.Save(false);
        App.Log.Message("Parabéns! Formaste a frase corretamente.");
        var won = Words;
        After(WinDelay, () => ShowWinPanel(won));
    }

    private void ShowWinPanel(SceneWords won)
    {
        // Another saying may have been asked for meanwhile.
        if (won != Words)
            return;
        _WinPanelController.Setup(_quote!.Quote, _quote.Author, RestartGame, ShareGame);
        _WinPanelController.Show();
    }

    /// <summary>Hands over what was put together, to be pasted wherever friends are.</summary>
    private void ShareGame()
    {
        var author = _quote!.Author.Length > 0 ? $"Autor: {_quote.Author}\n\n" : "";
        App.Input.Clipboard.Text =
            $"Consegui formar a frase corretamente no jogo de arrastar palavras! 🎉🧩\n\nFrase: {_quote.Quote}\n{author}Joga também: {AppInfo.InviteLink}";
    }

    private void OnKey(KeyPress key)
    {
        if (HasShortcut && key is { Key: Key.E, IsRepeat: false } && Words is { IsCompleted: false })
            Run(_autoComplete, AutoComplete(Words));
    }

    private IEnumerator<Wait> AutoComplete(SceneWords words)
    {
        foreach (var gap in words.Gaps)
        {
            words.FillGaps(gap.Word);
            _Table.Refresh();
            yield return Wait.Seconds(CompletionStep);
        }
        CheckCompletion();
    }
}
