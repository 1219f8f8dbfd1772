/*
 * Lets the player report what is wrong with the explanation of a word by pressing one of four
 * buttons. OnSetup ties each button to its label and reason through Bind, and OnPush takes the
 * word out of the pushed data. A press runs Send, which reports the word with the reason and logs
 * it, then waits CloseDelay before it closes the popup and shows a quick message.
 */
namespace Tallowmere;

/// <summary>Asks what is wrong with the explanation of a word.</summary>
public sealed partial class UIMessageReportError : UIPopup
{
    private const float CloseDelay = 0.2f;

    private UIHeader _Header = null!;
    private TextButton _SpellingMistakeButton = null!;
    private TextButton _WrongDefinitionButton = null!;
    private TextButton _NoDefinitionButton = null!;
    private TextButton _OtherButton = null!;
    private string _CurrentWord = "";

    protected override bool CanBeSecondLevelPopup => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.GENERIC_MESSAGE);
        // A null word under the key becomes an empty string, so _CurrentWord is never null.
        if (data?.TryGet(Constants.DataValue, out string? word) == true)
            _CurrentWord = word ?? "";
        PushFinished();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _Header.SetupTitle(LocalizationKeyEnum.REPORT_ISSUE);
        _Header.SetupSubtitle(LocalizationKeyEnum.APP_RATER_SUGESTION);
        Bind(_SpellingMistakeButton, LocalizationKeyEnum.REPORT_ISSUE_1, DefinitionsManager.REASON.orthography);
        Bind(_WrongDefinitionButton, LocalizationKeyEnum.REPORT_ISSUE_2, DefinitionsManager.REASON.definition);
        Bind(_NoDefinitionButton, LocalizationKeyEnum.REPORT_ISSUE_3, DefinitionsManager.REASON.no_definition);
        Bind(_OtherButton, LocalizationKeyEnum.OTHER, DefinitionsManager.REASON.other);
    }

    private void Bind(TextButton button, LocalizationKeyEnum key, DefinitionsManager.REASON reason)
    {
        button.Initialize(key);
        // The listener reads _CurrentWord when it is pressed, not when it is bound, so it reports
        // the word that OnPush set after the binding.
        button.AddOnClickListener(() => Send(reason));
    }

    private void Send(DefinitionsManager.REASON reason)
    {
        DefinitionsManager.ReportDefinitionError(_CurrentWord, reason);
        AnalyticsManager.LogDefinitionsError(reason.ToString());
        After(CloseDelay, () =>
        {
            OnCloseButton();
            _Store!.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.REPORT_NOTED));
        });
    }
}
