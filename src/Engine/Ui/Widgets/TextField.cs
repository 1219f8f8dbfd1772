using System.Globalization;
using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>A line that the player types. It shows the text as it is, without reading tags.</summary>
public sealed class TextField : Component, IPressable, IFocusable
{
    private readonly List<int> _starts = [];
    private string _text = "";
    private int _caret;
    private double _caretSince;
    private Label _ruler = null!;

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    /// <summary>The part of the field in which the text and the caret move; both hang on its left edge.</summary>
    public Node Room { get; set; } = null!;

    /// <summary>Shows the text.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>Blinks where the next letter goes.</summary>
    public Node Caret { get; set; } = null!;

    /// <summary>Shown while the field is empty.</summary>
    public Node? Placeholder { get; set; }

    /// <summary>Most letters that can be typed; 0 is without end.</summary>
    public int Limit { get; set; }

    /// <summary>False for letters that can't be typed here.</summary>
    public Func<string, bool> Accepts { get; set; } = _ => true;

    public bool IsFocused { get; private set; }

    public bool CanFocus => Node.InteractableInTree;

    public bool WantsText => true;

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
            Show();
            Changed?.Invoke(value);
        }
    }

    public void OnPress(Pointer pointer)
    {
        var x = Label.Node.ToLocal(pointer.Position).X;
        _caret = _text.Length;
        foreach (var start in LetterStarts())
        {
            if (WidthUntil(start) < x)
                continue;
            _caret = start;
            break;
        }
        Show();
    }

    public void OnRelease(Pointer pointer) { }

    public void OnFocusGained()
    {
        IsFocused = true;
        _caret = _text.Length;
        Show();
    }

    public void OnFocusLost()
    {
        IsFocused = false;
        Show();
    }

    public void OnText(string text)
    {
        foreach (var letter in Letters(text))
        {
            if (letter.Length == 0 || char.IsControl(letter[0]) || !Accepts(letter))
                continue;
            if (Limit > 0 && new StringInfo(_text).LengthInTextElements >= Limit)
                return;
            var caret = _caret;
            Text = _text.Insert(caret, letter);
            _caret = caret + letter.Length;
        }
        Show();
    }

    public bool OnKey(KeyPress key)
    {
        switch (key)
        {
            case { Key: Key.Enter }:
                Submitted?.Invoke(_text);
                return true;
            case { Key: Key.C or Key.X, Control: true }:
                App.Input.Clipboard.Text = _text;
                if (key.Key == Key.X)
                    Text = "";
                return true;
            case { Key: Key.V, Control: true }:
                OnText(App.Input.Clipboard.Text);
                return true;
            case { Key: Key.Backspace } when _caret > 0:
                Remove(Previous(), _caret);
                return true;
            case { Key: Key.Delete } when _caret < _text.Length:
                Remove(_caret, Next());
                return true;
            case { Key: Key.Left }:
                _caret = Previous();
                break;
            case { Key: Key.Right }:
                _caret = Next();
                break;
            case { Key: Key.Home }:
                _caret = 0;
                break;
            case { Key: Key.End }:
                _caret = _text.Length;
                break;
            default:
                return key.Key is Key.Backspace or Key.Delete or Key.Space;
        }
        Show();
        return true;
    }

    protected override void OnStart()
    {
        Label.ReadsTags = false;
        Label.Wraps = false;
        Label.LeastSize = Label.Size;
        Label.Align = TextAlign.Left;
        _ruler = new Node("Ruler", Node, active: false).Add(new Label("", Label.Size, Label.Weight) { ReadsTags = false, Wraps = false });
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

    private void Remove(int from, int to)
    {
        _caret = from;
        Text = _text.Remove(from, to - from);
    }

    private void Show()
    {
        if (_ruler == null)
            return;
        _caretSince = App.Clock.RealTime;
        Label.Text = _text;
        if (Placeholder != null)
            Placeholder.Active = _text.Length == 0;
        Caret.Active = IsFocused;
        // A text longer than its room moves aside, so that the caret stays in sight.
        var caret = WidthUntil(_caret);
        var shift = Math.Max(0, caret - Room.Width + 8);
        Label.Node.Position = new Vector2(-shift, 0);
        Caret.Position = new Vector2(caret - shift, 0);
    }

    private float WidthUntil(int index)
    {
        // A blank at the end has no width of its own, so a letter after it is measured too.
        _ruler.Text = _text[..index] + ".";
        var width = _ruler.PreferredSize().X;
        _ruler.Text = ".";
        return width - _ruler.PreferredSize().X;
    }

    private int Previous()
    {
        var before = 0;
        foreach (var start in LetterStarts())
        {
            if (start >= _caret)
                break;
            before = start;
        }
        return before;
    }

    private int Next()
    {
        foreach (var start in LetterStarts())
        {
            if (start > _caret)
                return start;
        }
        return _text.Length;
    }

    private List<int> LetterStarts()
    {
        _starts.Clear();
        _starts.AddRange(StringInfo.ParseCombiningCharacters(_text));
        return _starts;
    }

    private static IEnumerable<string> Letters(string text)
    {
        var letters = StringInfo.GetTextElementEnumerator(text);
        while (letters.MoveNext())
            yield return letters.GetTextElement();
    }
}
