namespace Fernhollow.Engine;

/// <summary>The clipboard of a program without a window; a window puts the device's own in its place.</summary>
public class Clipboard
{
    private string _text = "";

    public virtual string Text
    {
        get => _text;
        set => _text = value;
    }
}
