namespace Tallowmere;

/// <summary>Writes texts letter by letter. What is not written yet keeps its room, so nothing jumps.</summary>
public sealed class TextWriter : SelfCreatingSingleton<TextWriter>
{
    private readonly List<TextWriterSingle> textWriterSingleList = [];

    /// <summary>Lays a text out and shows nothing of it yet.</summary>
    public static void SetupText(Label uiText, string textToWrite) => uiText.Text = TextWriterSingle.Hidden + textToWrite;

    /// <summary>Begins to write, in place of whatever is being written on the same label.</summary>
    /// <param name="invisibleCharacters">The rest of the text keeps its room.</param>
    /// <param name="onCompleteAction">Called once, when half of the text can be read: time to begin what follows.</param>
    public static void AddWriter(
        Label uiText, string textToWrite, float timePerCharacter, bool invisibleCharacters = true, float startDelay = 0, Action? onCompleteAction = null)
    {
        var writers = Instance.textWriterSingleList;
        writers.Find(other => other.uiText == uiText)?.Stop();
        // Whoever places the label now finds it as large as it will be.
        if (invisibleCharacters)
            SetupText(uiText, textToWrite);
        writers.Add(new TextWriterSingle(uiText, textToWrite, timePerCharacter, invisibleCharacters, startDelay, onCompleteAction));
    }

    protected override void OnUpdate()
    {
        // A callback may begin another text.
        for (var i = 0; i < textWriterSingleList.Count; i++)
        {
            if (textWriterSingleList[i].Advance(App.Clock.Delta))
                textWriterSingleList.RemoveAt(i--);
        }
    }
}
