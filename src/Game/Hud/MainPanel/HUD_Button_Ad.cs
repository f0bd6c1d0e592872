namespace Zuvivi.Hud;

/// <summary>Offers an egg for a rewarded video.</summary>
public sealed partial class HUD_Button_Ad : Singleton<HUD_Button_Ad>
{
    private string? m_templateForCurrentReward;

    [Authored, Names(ContentKind.Item)]
    private string[] PossibleRewardTemplates { get; set; } = [];

    [Authored]
    private KitIcon m_drawnButtonIcon { get; set; } = null!;

    public static bool WantsToShow => AdManager.MeetsCriteriaForShowingAd();

    public void SetTemplateForReward() =>
        m_templateForCurrentReward = PossibleRewardTemplates.Length > 0 ? Globals.RandomElement(PossibleRewardTemplates) : null;

    [Authored]
    public void Event_Pressed()
    {
        InnerMetrics.MostRecentAdDialog = new TimeStamp();
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Dialog_WatchAdConfirm_Title,
                LocalizedText.Dialog_WatchAdConfirm_Body,
                LocalizedText.Button_WatchForEgg,
                LocalizedText.Button_HideThis,
                Event_TriggerAd,
                null,
                null,
                false,
                true,
                MatchObjectDefinition.GetDefinition("Category_MysteryEggs_Root"),
                true
            )
        );
        PremiumShopSystem.Instance.RefreshShowMainPanelTip();
    }

    public void Event_TriggerAd() => AdManager.TryShowRewardedAd(Globals.RandomElement(PossibleRewardTemplates));

    protected override void OnStarted() => SetTemplateForReward();
}
