using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>A letter wheel to play with. The row above it spells what is drawn: any word with a vowel is right.</summary>
internal static class WheelPage
{
    public static void Build(Node parent)
    {
        var row = WordConnectWord.Build(parent);
        row.Node.At(0.5f, 1, 0, -120, new Vector2(0.5f));
        row.Initialize();
        var wheel = WordConnectWheel.Build(parent);
        wheel.SetCharacters("FERNOWL");
        wheel.Place(0, 500, 780);
        wheel.OnTouchProcessed = letters => row.UpdateWord(letters, isCorrect: false, isWrong: false);
        wheel.OnWordFormed = letters =>
        {
            var isWord = letters.IndexOfAny(['E', 'O']) >= 0;
            row.UpdateWord(letters, isWord, !isWord);
        };
    }
}
