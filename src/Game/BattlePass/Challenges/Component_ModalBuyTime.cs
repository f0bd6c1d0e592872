/*
 * Offers more time for a challenge and reports the choice through the callbacks of its definition.
 * InitFromDefinition keeps that definition and takes the price and the seconds from
 * ChallengeLevelController, which must exist by then. Confirming and declining both go through
 * CloseAndRun. The video takes another way: its callback closes the windows and awards the time
 * itself.
 */
namespace Zuvivi.BattlePass;

/// <summary>Sells more time for a challenge, for gems or for a video.</summary>
public sealed class Component_ModalBuyTime : PopupUIBase, IModalDialog
{
    private const int SecondsForVideo = 15;

    private ModalDialogDefinition? _definition;

    [Authored]
    private Label TimeAddedLabel { get; set; } = null!;

    [Authored]
    private KitPrice price { get; set; } = null!;

    [Authored]
    private SceneObject SpecialFreeBadge { get; set; } = null!;

    [Authored]
    private SceneObject adButton { get; set; } = null!;

    /// <summary>
    /// Picks one of four wordings: 45 uses the seconds, 60 the single minute, 120 the plural with
    /// 2, and 90 the mixed one with 1 and 30.
    /// </summary>
    [return: Names(ContentKind.Mixed)]
    public static string GetAddedTimeText(int seconds) =>
        seconds < 60 ? string.Format(null, LocalizedText.GetTime_HowMuch, seconds)
        : seconds % 60 != 0 ? string.Format(null, LocalizedText.GetTime_HowMuch_MinutesSeconds, seconds / 60, seconds % 60)
        : string.Format(
            null,
            seconds == 60 ? LocalizedText.GetTime_HowMuch_JustMinute : LocalizedText.GetTime_HowMuch_JustMinutes,
            seconds / 60
        );

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        _definition = definition;
        int gems = ChallengeLevelController.Instance!.GetTimeBoostCost();
        // A free boost also hands over the regular price of 50; otherwise that value is 0.
        price.Show(CurrencyID.Premium, gems, gems == 0 ? ChallengeLevelController.FirstTimePrice : 0);
        SpecialFreeBadge.SetActive(gems == 0);
        TimeAddedLabel.Text = GetAddedTimeText((int)ChallengeLevelController.GetTimeAwarded());
        // The definition has to ask for the button and name LevelTime as the reward, and a video
        // must be available.
        adButton.SetActive(
            definition is { showAdButton: true, adRewardType: ADRewardType.LevelTime }
                && AdManager.CanShowAD_Normal(AdManager.ADTag.AddChallengeTime)
        );
    }

    [Authored]
    public void OnConfirm() => CloseAndRun(_definition?.ConfirmCallback);

    /// <summary>The close button, a click beside the window and Escape all decline.</summary>
    public override void ClickCloseBtnEvent() => CloseAndRun(_definition?.CloseCallback);

    [Authored]
    public void Click_AdButton() =>
        UIManager.Show(new UIPanelData_AD("", LocalizedText.Get("SceneUI/AD/AddTime/Desc"), AdManager.ADTag.AddChallengeTime, static () =>
            {
                UIManager.Instance!.CloseAllUI(true);
                // The controller may be gone when the video ends; then no time is added.
                ChallengeLevelController.Instance?.AwardMoreTime(SecondsForVideo);
            }), UILayer.Normal);

    private void CloseAndRun(Action? choice)
    {
        // Cleared before closing, so another click or Escape finds no callback and the choice runs
        // once. The caller has already read the chosen one.
        _definition = null;
        // The base method is meant here: this class's own override would come back to CloseAndRun
        // without end.
        base.ClickCloseBtnEvent();
        choice?.Invoke();
    }
}
