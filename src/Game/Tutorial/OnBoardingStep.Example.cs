using System.Numerics;

namespace Tallowmere;

// The quick way to show the first level: four words find themselves, then it's the player's turn.
public sealed partial class OnBoardingStep
{
    private const float LongestWait = 5;
    private const float SwipePause = 0.2f;

    private static readonly (SwipeDirection Direction, float Seconds)[] Examples =
    [
        (SwipeDirection.Horizontal, Constants.OnBoarding.NormalSwipeDuration),
        (SwipeDirection.Vertical, Constants.OnBoarding.FastSwipeDuration),
        (SwipeDirection.Horizontal, Constants.OnBoarding.FasterSwipeDuration),
        (SwipeDirection.Diagonal, Constants.OnBoarding.NormalSwipeDuration),
    ];

    private IEnumerator<Wait> ShowExamples()
    {
        var hand = manager._UIHand;
        Store.ShowQuickMessage(new QuickMessageData(settings.MessageText)
        {
            AnimateText = true, OnScreenDelay = Constants.OnBoarding.StartMessageOnScreenDelay, AnchorPoint = QuickMessageAnchorPoint.Bottom,
        });
        yield return Wait.Seconds(Constants.OnBoarding.StartSwipeDelay);
        foreach (var (direction, seconds) in Examples)
        {
            var isDone = false;
            hand.ShowButHideAnimator();
            Dispatcher.Dispatch(new SimulateDragWordEvent(seconds, direction, Touch, hand.Follow, () => isDone = true));
            var patience = App.Clock.Time + LongestWait;
            yield return Wait.Until(() => isDone || !IsShowing || App.Clock.Time > patience);
            hand.HideHand();
            yield return Wait.Seconds(SwipePause);
            if (!IsShowing)
                yield break;
        }
        yield return Wait.Seconds(Constants.OnBoarding.AnimationsDelay);
        if (!IsShowing)
            yield break;
        Dispatcher.Dispatch(new ResetFoundWordsEvent(ShakeBoard: true));
        Close();
        yield return Wait.Seconds(Constants.OnBoarding.ShowEndMessageDelay);
        Store.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.YOUR_TURN) { AnimateText = true });
        yield return Wait.Seconds(Constants.OnBoarding.ShowEndMessageDelay);
        var longest = App.Clock.Time + LongestWait;
        yield return Wait.Until(() => !UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_MESSAGE_SCREEN) || App.Clock.Time > longest);
        Dispatcher.Dispatch(new ResetTopFoundWordsEvent(Rotate: false));

        void Touch(Vector2 place)
        {
            hand.Follow(place);
            hand.ShowHand();
        }
    }
}
