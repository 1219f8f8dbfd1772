/*
 * Builds the message window with its four buttons and the table that says which of them a layout
 * uses, and in what order. The buttons start without text, because ShowButtons fills them from the
 * message at every push.
 */
namespace Tallowmere;

public sealed partial class UIMessageScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIMessageScreen>(it => (it.MultipleInstances, it.KeepCached) = (true, true));
        var window = Kit.Window(screen, 880);
        screen._Beside = screen._BackgroundOverlay!.Add<PressBeside>();
        screen._Header = Kit.Header(window);
        screen._MessageText = Kit.Text(window, "Message", "", 40);
        screen._MessageText.Balanced = true;
        var offer = Button("Offer", ButtonColor.Gold);
        var first = Button("First", ButtonColor.Green);
        var second = Button("Second", ButtonColor.White);
        var third = Button("Third", ButtonColor.White);
        screen._Buttons = [offer, first, second, third];
        // Order matters: choice i of a message lands on button i of its layout. With
        // NotEnoughCoins the first choice goes on the gold offer and the second on a white button,
        // while the two unused buttons stay hidden.
        screen._MessageLayouts = new Dictionary<MessageLayoutOptions, MessageLayout>
        {
            [MessageLayoutOptions.GameOver] = new(first, second),
            [MessageLayoutOptions.GenericConfirm] = new(first, second, third),
            [MessageLayoutOptions.NotEnoughCoins] = new(offer, second),
            [MessageLayoutOptions.NotEnoughCoinsSingleButton] = new(first),
            [MessageLayoutOptions.GameOverThreeButtons] = new(offer, first, second),
            // What goes on with the level is green, as the button was that led here.
            [MessageLayoutOptions.ReturnToCampaign] = new(second, first),
        };
        screen._CloseButtons.Add(Kit.CloseButton(window));

        TextButton Button(string name, ButtonColor color) => Kit.TextButton(window, name, "", color, 50);
    }
}
