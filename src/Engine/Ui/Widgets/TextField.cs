using System.Globalization;
using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A line that the player types, or a few of them. It shows the text as it is, without reading tags.</summary>
public sealed partial class TextField : Component, IPressable, IDraggable, IFocusable
{
    private string _text = "";
    private int _caret;
    private int _anchor;
    private double _caretSince;
    private float _shift;

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    /// <summary>The player turned to something else; what was typed stays.</summary>
    public event Action<string>? Left;

    /// <summary>The part of the field in which the text and the caret move; both hang on its left edge.</summary>
    public Node Room { get; set; } = null!;

    /// <summary>Shows the text.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>Blinks where the next letter goes.</summary>
    public Node Caret { get; set; } = null!;

    /// <summary>Lies under the chosen letters.</summary>
    public Node? Selection { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Node? Placeholder { get; set; }

    /// <summary>Goes on in a new line where it is full. The text and the caret hang on its upper left corner then.</summary>
    public bool IsTall { get; set; }

    /// <summary>Most letters that can be typed; 0 is without end.</summary>
    public int Limit { get; set; }

    /// <summary>False for letters that can't be typed here.</summary>
    public Func<string, bool> Accepts { get; set; } = _ => true;

    public bool IsFocused { get; private set; }

    public bool CanFocus => Node.InteractableInTree;

    public bool WantsText => true;

    /// <summary>What the next letter takes the place of.</summary>
    public string SelectedText => _text[SelectionStart..SelectionEnd];

    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value)
                return;
            _text = value;
            _caret = Math.Min(_caret, value.Length);
            _anchor = Math.Min(_anchor, value.Length);
            Show();
            Changed?.Invoke(value);
        }
    }

    private int SelectionStart => Math.Min(_caret, _anchor);

    private int SelectionEnd => Math.Max(_caret, _anchor);

    public void OnPress(Pointer pointer) => MoveCaret(Under(pointer), selects: false);

    public void OnRelease(Pointer pointer) { }

    public bool TakesDrag(Pointer pointer)
    {
        var way = pointer.Position - pointer.PressedAt;
        return IsFocused && Math.Abs(way.X) >= Math.Abs(way.Y);
    }

    public void OnDragStart(Pointer pointer) => OnDrag(pointer);

    public void OnDrag(Pointer pointer) => MoveCaret(Under(pointer), selects: true);

    public void OnDragEnd(Pointer pointer) { }

    public void OnFocusGained()
    {
        IsFocused = true;
        MoveCaret(_text.Length, selects: false);
    }

    public void OnFocusLost()
    {
        IsFocused = false;
        MoveCaret(_caret, selects: false);
        Left?.Invoke(_text);
    }

    public void OnText(string text)
    {
        Remove(SelectionStart, SelectionEnd);
        var letters = StringInfo.GetTextElementEnumerator(text);
        while (letters.MoveNext())
        {
            var letter = letters.GetTextElement();
            if (char.IsControl(letter[0]) || !Accepts(letter))
                continue;
            if (Limit > 0 && new StringInfo(_text).LengthInTextElements >= Limit)
                return;
            Replace(_caret, _caret, letter);
        }
    }

    public bool OnKey(KeyPress key)
    {
        switch (key)
        {
            case { Key: Key.Enter }:
                Submitted?.Invoke(_text);
                break;
            case { Key: Key.A, Control: true }:
                _anchor = 0;
                MoveCaret(_text.Length, selects: true);
                break;
            case { Key: Key.C or Key.X, Control: true } when SelectedText.Length > 0:
                App.Input.Clipboard.Text = SelectedText;
                if (key.Key == Key.X)
                    Remove(SelectionStart, SelectionEnd);
                break;
            case { Key: Key.V, Control: true }:
                OnText(App.Input.Clipboard.Text);
                break;
            case { Key: Key.Backspace or Key.Delete } when SelectedText.Length > 0:
                Remove(SelectionStart, SelectionEnd);
                break;
            case { Key: Key.Backspace }:
                Remove(Previous(), _caret);
                break;
            case { Key: Key.Delete }:
                Remove(_caret, Next());
                break;
            case { Key: Key.Left }:
                MoveCaret(Previous(), key.Shift);
                break;
            case { Key: Key.Right }:
                MoveCaret(Next(), key.Shift);
                break;
            case { Key: Key.Up or Key.Down } when IsTall:
                MoveCaret(Beside(key.Key == Key.Up ? 1 : -1), key.Shift);
                break;
            case { Key: Key.Home }:
                MoveCaret(0, key.Shift);
                break;
            case { Key: Key.End }:
                MoveCaret(_text.Length, key.Shift);
                break;
            default:
                // Whatever writes something is not for the game.
                return key.Key is Key.Space or Key.A or Key.C or Key.V or Key.X;
        }
        return true;
    }

    protected override void OnStart()
    {
        Label.ReadsTags = false;
        Label.Wraps = IsTall;
        Label.LeastSize = Label.Size;
        Label.Align = TextAlign.Left;
        Show();
    }

    protected override void OnUpdate()
    {
        if (!IsFocused)
            return;
        var isOn = (App.Clock.RealTime - _caretSince) % 1 < 0.55;
        if (Caret.Active != isOn)
            Caret.Active = isOn;
    }

    private int Under(Pointer pointer) => Label.CharacterAt(Label.Node.ToLocal(pointer.Position));

    private void MoveCaret(int to, bool selects)
    {
        _caret = Math.Min(to, _text.Length);
        if (!selects)
            _anchor = _caret;
        Show();
    }

    private void Remove(int from, int to)
    {
        if (from < to)
            Replace(from, to, "");
    }

    private void Replace(int from, int to, string by)
    {
        Text = _text.Remove(from, to - from).Insert(from, by);
        MoveCaret(from + by.Length, selects: false);
    }

    private void Show()
    {
        if (!IsStarted)
            return;
        _caretSince = App.Clock.RealTime;
        Label.Text = _text;
        if (IsTall)
        {
            ShowLines();
            return;
        }
        var length = Label.PreferredSize().X;
        Label.Node.Width = Math.Max(Room.Width, length);
        if (Placeholder != null)
            Placeholder.Active = _text.Length == 0;
        Caret.Active = IsFocused;
        // A text longer than its room moves aside just so far that the caret stays in sight.
        const float caretWidth = 8;
        var caret = PlaceOf(_caret);
        _shift = Math.Min(_shift, Math.Max(0, length + caretWidth - Room.Width));
        _shift = Math.Min(caret, Math.Max(_shift, caret + caretWidth - Room.Width));
        Label.Node.Position = new Vector2(-_shift, 0);
        Caret.Position = new Vector2(caret - _shift, 0);
        if (Selection == null)
            return;
        var (start, end) = (PlaceOf(SelectionStart), PlaceOf(SelectionEnd));
        Selection.Active = end > start;
        Selection.Position = new Vector2(start - _shift, 0);
        Selection.Width = end - start;
    }

    private float PlaceOf(int character) => Label.RectOf(character).X - Label.Node.LocalRect.X;

    private int Previous()
    {
        var before = 0;
        foreach (var start in StringInfo.ParseCombiningCharacters(_text))
        {
            if (start >= _caret)
                break;
            before = start;
        }
        return before;
    }

    private int Next()
    {
        foreach (var start in StringInfo.ParseCombiningCharacters(_text))
        {
            if (start > _caret)
                return start;
        }
        return _text.Length;
    }
}
