using System.Numerics;

namespace Tallowmere;

// The saying stands above the wheel. Its letters shrink until the wheel has enough room.
public sealed partial class UIGameConnectScreen
{
    private const float Padding = 32;
    private const float LineSpacing = 18;
    private const float LargestText = 80;
    private const float LeastText = 36;
    private const float Smaller = 0.94f;
    private const float LargestWheel = 780;

    /// <summary>Of the page, so that fingers find the letters in a flat window too.</summary>
    private const float LeastWheel = 0.5f;

    /// <summary>For the word that is being drawn.</summary>
    private const float PillRoom = 116;

    private Node _Page = null!;
    private Node _Saying = null!;
    private Label _QuoteText = null!;
    private SelectedWord _SelectedWord = null!;
    private WordConnectWheel _Wheel = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameConnectScreen>(it => it.KeepCached = true);
        screen.BuildAround(root);
        screen.BuildHints();
        var page = screen._Page = new Node("Page", root);
        screen._PageMotion = GamePartMotion.AddTo(page, 90);
        var saying = screen._Saying = Kit.Panel(page, "Saying");
        saying.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(Padding, Padding), LineSpacing, true));
        saying.Add<SizeFitter>(fitter => fitter.Height = true);
        screen._ClueText = InfoHeader.Build(saying, 56);
        screen._ClueText.SetupIcon(GenericIcons.Notes);
        screen._HintLine = new Node("Clue", saying).Sized(900, 60);
        screen._HintLine.Add<Column>(column => column.StretchAcross = true);
        screen._QuoteText = Kit.Text(saying, "Quote", "", LargestText, FontWeight.Bold);
        screen._QuoteText.Balanced = true;
        screen._Wheel = WordConnectWheel.Build(page);
        screen._SelectedWord = SelectedWord.Build(page);
    }

    private void LayOut()
    {
        PlaceInsteadOfBoard(_Page);
        _Saying.At(0.5f, 1).Sized(_Page.Width, _Saying.Height);
        var room = _Page.Height * (1 - LeastWheel) - PillRoom;
        for (var size = LargestText; ; size *= Smaller)
        {
            _QuoteText.Size = size;
            Layout.Rebuild(_Page);
            if (_Saying.Height <= room || size <= LeastText)
                break;
        }
        var left = _Page.Height - _Saying.Height - PillRoom;
        var wheel = Math.Min(left, LargestWheel);
        _Wheel.Place(0, left / 2, wheel);
        _SelectedWord.Node.At(0.5f, 0, 0, (left + wheel + PillRoom) / 2, new Vector2(0.5f));
    }
}
