/*
 * Offers a video in the purchase dialog and gives the reward that fits the purchase. FindAdOption
 * has to run first, as it looks up the objects and wires the clicks; ShowAdOption then stores the
 * reward type, sets the label and decides whether the offer is visible. A click reads the stored
 * type and, for most rewards, opens a video dialog that gets the reward as a callback.
 */
namespace Zuvivi.Shop;

// The rewarded video that the dialog offers in place of paying.
public sealed partial class Component_ModalConfirmPurchase
{
    /// <summary>
    /// Set by ShowAdOption and read on a click, so it must match the purchase on display.
    /// </summary>
    private ADRewardType m_ADRewardType;

    public SceneObject adContainer { get; private set; } = null!;

    public SceneObject adButton { get; private set; } = null!;

    public Label adLabel { get; private set; } = null!;

    public void Click_AdBtn()
    {
        switch (m_ADRewardType)
        {
            case ADRewardType.Energy:
                Ask("SceneUI/AD/AddEnergy/Desc", AdManager.ADTag.Energy, GrantEnergy);
                break;
            case ADRewardType.SleeperTime:
                Ask("SceneUI/AD/AwakeElf/Desc", AdManager.ADTag.WakeUpElf, WakeSleeper);
                break;
            case ADRewardType.ReduceOpenChestCost:
                Ask("Script/RV_Chest_GetDialog_Body", AdManager.ADTag.Chest, TakeOneGemOff);
                break;
            case ADRewardType.RefreshBPWeeklyTrade:
                // Plays the video at once, without the dialog that Ask opens for the other
                // rewards.
                AdManager.PlayAd(AdManager.ADTag.BPWeeklyRefresh, static () => Game.DailyQuestManager?.CompleteRefresh(true));
                break;
        }

        void Ask(string bodyTerm, AdManager.ADTag tag, Action onWatched) =>
            UIManager.Show(new UIPanelData_AD(adLabel.Text, LocalizedText.Get(bodyTerm), tag, onWatched), ShowUIType.AddFirst);
    }

    /// <summary>Shows the new price after a video.</summary>
    public void RefreshPurchasePanel(int cost) => ShowPrice(Math.Max(cost, 0));

    /// <summary>The reward for a video on a chest. The chest reads the stored reduction when the player pays.</summary>
    public void TakeOneGemOff()
    {
        // The reduction is kept in the preferences, so it adds up over several videos and outlives
        // this dialog.
        int reduction = Preferences.GetInt(ReductionKey);
        int cost = modalConfirmPurchaseDefinition.Cost;
        // The stored reduction never grows past the cost here; once it has reached it, the offer
        // is hidden instead.
        if (reduction < cost)
            Preferences.SetInt(ReductionKey, reduction + 1);
        else
            adContainer.SetActive(false);
        // With cost 3 and a stored reduction of 1, the store now holds 2 and the panel shows 1. If
        // the reduction already equals the cost, this gives -1, which RefreshPurchasePanel raises
        // to 0.
        RefreshPurchasePanel(cost - reduction - 1);
    }

    private static void GrantEnergy()
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, 1, "");
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
    }

    private static void WakeSleeper()
    {
        // Read before the UI closes, so that the reward goes to the home that was current when the
        // video ended.
        var home = Component_MonsterHome.currentWaveSleeperHome;
        UIManager.Instance?.CloseAllUI(progressCB: true);
        home.OrNone()?.WakeOneForVideo();
    }

    private void FindAdOption()
    {
        adContainer = Object.Find("Container/ADContainer")!;
        adButton = adContainer.Find("ADBtn")!;
        adLabel = adContainer.Find("Tip/Label")!.Get<Label>()!;
        adButton.OnClick(Click_AdBtn);
        // The tip beside the button starts the same action as the button.
        adContainer.Find("Tip").OnClick(Click_AdBtn);
    }

    private void ShowAdOption(ModalConfirmPurchaseDefinition purchase, int price)
    {
        var type = purchase.adRewardType;
        // WaitForSet is stored as None, for which a click does nothing.
        m_ADRewardType = type == ADRewardType.WaitForSet ? ADRewardType.None : type;
        adLabel.Text = LocalizedText.Get(
            type switch
            {
                ADRewardType.Energy => "Script/RV_Chalice_GetDialog_Header",
                ADRewardType.SleeperTime => "Script/RV_Wake_GetDialog_Header",
                ADRewardType.LevelTime => "SceneUI/AD/AddTime/Desc",
                ADRewardType.ReduceOpenChestCost => "Script/RV_Chest_GetDialog_Header",
                _ => "Script/RV_VideoRewards_Button",
            }
        );
        // A free purchase gets no offer, nor does one whose reward type is still WaitForSet.
        // Energy is checked under its own ad tag, the other types under Default.
        adContainer.SetActive(
            purchase.showAdButton
                && price > 0
                && type != ADRewardType.WaitForSet
                && AdManager.CanShowAD_Normal(type == ADRewardType.Energy ? AdManager.ADTag.Energy : AdManager.ADTag.Default)
        );
    }
}
