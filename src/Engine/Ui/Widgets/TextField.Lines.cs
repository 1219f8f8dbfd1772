using System.Numerics;

namespace Fernhollow.Engine;

// A text of several lines.
public sealed partial class TextField
{
    private void ShowLines()
    {
        Label.Node.Width = Room.Width;
        Label.Node.Height = Math.Max(Room.Height, Label.PreferredSize(Room.Width).Y);
        if (Placeholder != null)
            Placeholder.Active = _text.Length == 0;
        Caret.Active = IsFocused;
        // Lines move up just so far that the caret stays in sight.
        var caret = Label.RectOf(_caret);
        _shift = Math.Min(_shift, Math.Max(0, Label.Node.Height - Room.Height));
        _shift = Math.Min(-caret.Max.Y, Math.Max(_shift, -caret.Min.Y - Room.Height));
        _shift = Math.Max(0, _shift);
        Label.Node.Position = new Vector2(0, _shift);
        Caret.Position = new Vector2(caret.X, _shift + caret.Center.Y + Caret.Height / 2);
        if (Selection == null)
            return;
        var (first, last) = (Label.RectOf(SelectionStart), Label.RectOf(SelectionEnd));
        var isOneLine = first.Min.Y == last.Min.Y;
        Selection.Active = SelectionEnd > SelectionStart;
        Selection.Position = new Vector2(isOneLine ? first.X : 0, _shift + first.Max.Y);
        Selection.Size = new Vector2(isOneLine ? last.X - first.X : Room.Width, first.Max.Y - last.Min.Y);
    }

    /// <summary>The place above or below the caret.</summary>
    private int Beside(int up)
    {
        var caret = Label.RectOf(_caret);
        return Label.CharacterAt(new Vector2(caret.X, caret.Center.Y + up * caret.Height));
    }
}
