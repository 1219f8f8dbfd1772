namespace Tallowmere;

/// <summary>One text on its way onto its label.</summary>
internal sealed class TextWriterSingle(
    Label uiText, string textToWrite, float timePerCharacter, bool invisibleCharacters, float startDelay, Action? onCompleteAction)
{
    /// <summary>Makes the text behind it transparent. It goes when the label gets another text.</summary>
    public const string Hidden = "<alpha=#00>";

    private Action? _onCompleteAction = onCompleteAction;
    private float _startDelay = startDelay;
    private float _timer;
    private int _characterIndex;
    private string? _characters;
    private bool _isStopped;

    public Label uiText { get; } = uiText;

    /// <summary>Another text has taken the label's place for itself.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Writes what is due. True when there is nothing left to do.</summary>
    public bool Advance(float seconds)
    {
        if (_isStopped || !uiText.IsAlive())
            return true;
        if (_startDelay > 0)
        {
            _startDelay -= seconds;
            TextWriter.SetupText(uiText, textToWrite);
            return false;
        }
        if (_characters == null)
        {
            uiText.Text = textToWrite;
            _characters = uiText.Characters;
        }
        for (_timer -= seconds; _timer <= 0 && _characterIndex < _characters.Length; _timer += timePerCharacter)
            _characterIndex++;
        var isOver = _characterIndex == _characters.Length;
        if (invisibleCharacters)
            uiText.VisibleCharacters = isOver ? int.MaxValue : _characterIndex;
        else
            uiText.Text = isOver ? textToWrite : _characters[.._characterIndex];
        if (_characterIndex >= MathF.Round(_characters.Length / 2f))
        {
            var complete = _onCompleteAction;
            _onCompleteAction = null;
            complete?.Invoke();
        }
        return isOver;
    }
}
