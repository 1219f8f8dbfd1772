namespace Tallowmere;

/// <summary>A word to find in the blocks modes: a place for each letter, which comes to light when the word is found or a hint is paid.</summary>
public sealed partial class MainWord : Component
{
    private const float EntryPace = 0.04f;

    private readonly RoutineSlot _entry = new();
    private readonly List<MainWordLetter> _Letters = [];

    /// <summary>The word as it is searched for.</summary>
    public string Word { get; private set; } = "";

    public bool IsRevealed => _Letters.TrueForAll(static letter => letter.IsLetterVisible);

    public AnimationHelper _BackgroundAnimation { get; set; } = null!;

    /// <param name="written">The same with its accents.</param>
    /// <param name="size">Of a letter's place.</param>
    public void Initialize(string word, string written, bool capitalize, float size)
    {
        Word = capitalize ? word.ToCapitals() : word;
        _entry.Stop();
        _Letters.ForEach(static letter => letter.Node.DestroyNow());
        _Letters.Clear();
        foreach (var letter in written)
        {
            var place = MainWordLetter.Build(Node);
            place.Initialize(letter);
            place.AdjustSize(size);
            _Letters.Add(place);
        }
        _BackgroundAnimation.PlayClip(Hidden);
    }

    /// <summary>Lets the word come in.</summary>
    /// <param name="isCorrect">It was found already.</param>
    /// <param name="hintIndex">The last letter that hints have shown; -1 for none.</param>
    public void RunEntryAnimations(bool isCorrect, int hintIndex)
    {
        _BackgroundAnimation.PlayClip(isCorrect ? Found : Intro);
        Run(_entry, LetIn(i => isCorrect || i <= hintIndex), StartMode.Replace);
    }

    /// <summary>Lets a word come in that people write otherwise than it is searched for. What is only written is shown.</summary>
    public void RunSpecialEntryAnimations(string shown, string adjusted)
    {
        Word = adjusted;
        _BackgroundAnimation.PlayClip(Intro);
        Run(_entry, LetIn(i => i >= shown.Length || i >= adjusted.Length || shown[i] != adjusted[i]), StartMode.Replace);
    }

    /// <summary>The word was found just now.</summary>
    public void RunCorrectAnimation() => _BackgroundAnimation.PlayClip(Completed);

    public void RunOutro02Animation() => _BackgroundAnimation.PlayClip(Outro);

    public IReadOnlyList<MainWordLetter> GetLetters() => _Letters;

    public MainWordLetter? GetLetter(int index) => index < _Letters.Count ? _Letters[index] : null;

    public void ApplyLetterHint(int index) => GetLetter(index)?.RunUnlockAnimation(playParticle: true);

    private IEnumerator<Wait> LetIn(Predicate<int> isShown)
    {
        for (var i = 0; i < _Letters.Count; i++)
        {
            _Letters[i].RunEntryAnimations(isShown(i));
            yield return Wait.Seconds(EntryPace);
        }
    }
}
