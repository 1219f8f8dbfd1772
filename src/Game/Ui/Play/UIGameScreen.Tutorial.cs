namespace Tallowmere;

// What the tutorial needs to know of this screen.
public sealed partial class UIGameScreen
{
    /// <summary>The tutorial points at buttons, and lets them do what they always do.</summary>
    private void LetTutorialPoint()
    {
        var tutorial = OnBoardingManager.Instance;
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.WORD_LIST, _TopInfo, OnTopInfoButton);
        tutorial.SetStepElementToHighlightNoClick(OnBoardingManager.STEP_V2.XPWords, _TopInfo);
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_ExtraWords, _DictionaryButton.Node, OnDictionaryButton);
        tutorial.SetStepElementToHighlightNoClick(OnBoardingManager.STEP_V2.Unlock_ExtraWords, _CoinCounter.Node);
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_Hint, _HintButton.Node, () => OnHintButtonClicked(HintType.Letter));
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_Fan, _FanButton.Node, () => OnHintButtonClicked(HintType.Fan));
        tutorial.SetStepElementToClick(OnBoardingManager.STEP_V2.Unlock_Bomb, _BombButton.Node, () => OnHintButtonClicked(HintType.Bomb));
    }

    /// <summary>While the tutorial plays by itself, nothing else is to be looked at.</summary>
    private void OnBoardShown()
    {
        if (!_Store!.CanStartFirstOnBoarding())
            FinishEntryAnimation();
    }

    private void OnTutorialClosed(OnBoardingStepClosedEvent closed)
    {
        if (closed.Step == OnBoardingManager.STEP_V2.Level01_Quick)
            FinishEntryAnimation();
    }
}
