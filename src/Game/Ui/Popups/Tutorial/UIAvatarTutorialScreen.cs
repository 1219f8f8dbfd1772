/*
 * Shows a popup with a mascot and a short text, and tells its caller when it goes. Build makes the
 * nodes, and OnPush takes two optional things from the data: a callback, and a node on the board.
 * OnLateUpdate uses that node to place the window anew in every frame, so the window follows when
 * the layout changes.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>The mascot tells of the words that win new avatars.</summary>
public sealed class UIAvatarTutorialScreen : UIPopup
{
    private Action? _OnCloseCallback;
    private Node _window = null!;

    /// <summary>Where such words are marked. It stays in sight.</summary>
    private Node? _list;

    protected override bool LeavesBoardReadable => true;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIAvatarTutorialScreen>();
        var window = screen._window = Kit.Window(screen, 860);
        var mascot = new Node("Mascot", window).Sized(300, 300);
        mascot.Add(new Picture("art/brain"));
        mascot.Add<LayoutElement>(element => element.PreferredHeight = 300);
        var title = Kit.Text(window, "Title", LocalizationKeyEnum.AVATAR_UNLOCK_TUTORIAL_TITLE, 56, FontWeight.ExtraBold);
        var text = Kit.Text(window, "Text", LocalizationKeyEnum.AVATAR_UNLOCK_TUTORIAL_TEXT, 40);
        (title.Balanced, text.Balanced) = (true, true);
        var button = Kit.TextButton(window, "GotItButton", "", ButtonColor.Green, 52);
        button.Initialize(LocalizationKeyEnum.GOT_IT);
        screen._CloseButtons.Add(button.Button);
        screen._BackgroundOverlay!.Add<PressBeside>(beside => beside.Pressed = screen.OnCloseButton);
    }

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        _OnCloseCallback = data?.TryGet(Constants.DataCallback, out Action? closed) == true ? closed : null;
        _list = data?.TryGet(Constants.DataValue, out Node? list) == true ? list : null;
        PushFinished();
    }

    public override void OnPop()
    {
        // Forgotten before it is called, so that it runs once per push even if OnPop is reached
        // again from inside it.
        var closed = _OnCloseCallback;
        _OnCloseCallback = null;
        closed?.Invoke();
        base.OnPop();
    }

    protected override void OnLateUpdate()
    {
        // Zero is the resting place when no node was given or it is no longer alive.
        var place = Vector2.Zero;
        if (_list.IsAlive())
        {
            place.X = App.Own<BoardRoom>().Middle;
            place.Y = NoticePlace.Find(place, _window.Size, -Node.Height / 2, Node.Height / 2, _list.WorldRect, default, default);
        }
        // Differences of up to half a unit are ignored, so the window isn't moved again in every
        // frame.
        if (Vector2.Distance(_window.Parent!.Position, place) > 0.5f)
            _window.Parent.Position = place;
    }
}
