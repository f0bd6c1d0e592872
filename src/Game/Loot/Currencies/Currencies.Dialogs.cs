/*
 * Opens the dialogs for gems or energy that run short and handles the buttons pressed in them. The
 * Show methods build a dialog definition and hand it to the UIManager together with callbacks, and
 * the Event and Modal methods are those callbacks. A refill confirmed in either energy dialog ends
 * in Event_EnergyRefillPurchaseRequested, which checks the gems, fills the energy and charges.
 * Cancelling the dialog for too little energy can lead on to the camp. PayGemButtonAction guards
 * actions that cost gems and falls back to the dialog for missing gems.
 */
using System.Collections;

namespace Zuvivi.Loot;

// What the player is asked and told when something can't be paid.
public static partial class Currencies
{
    private const int SecondsUntilAd = 5;

    [Names(ContentKind.Item)]
    private const string CupOfCheer = "Energy_1";

    /// <summary>
    /// Null while there is no UIManager; the dialogs are then skipped without an error.
    /// </summary>
    private static UIManager? Screens => UIManager.Instance;

    /// <summary>Tells that gems are missing, and offers more.</summary>
    public static void ShowNotEnoughPremiumCurrency(Action? confirmCB = null)
    {
        // A player who can't make purchases gets a plain message without callbacks, so confirmCB
        // is ignored there. Otherwise confirmCB replaces the step to the shop and doesn't run in
        // addition to it.
        var dialog = Game.CanMakePurchase
            ? ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_NotEnoughGems_Title,
                LocalizedText.Dialog_NotEnoughGems_Body,
                LocalizedText.Get(LanguageConsts.UI_Btn_BuyGem),
                true,
                NotEnoughPremiumCurrency_ModalClosedCallback,
                confirmCB ?? NotEnoughPremiumCurrency_ModalConfirmCallback
            )
            : ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_CannotSpendGemsChild_Title,
                LocalizedText.Dialog_CannotSpendGemsChild_Body
            );
        Screens?.OpenUIPanel(dialog, UILayer.PopupFront, ShowUIType.AddFirst, false);
    }

    public static void NotEnoughPremiumCurrency_ModalConfirmCallback()
    {
        PremiumShopSystem.Instance.ShowPanel(false, "Currencies", ShowUIType.RefreshSame);
        QVAnalyticsHelper.ia_analysis_action("ia_no_premium_toshop");
    }

    public static void NotEnoughPremiumCurrency_ModalClosedCallback() => QVAnalyticsHelper.ia_analysis_action("ia_no_premium_close");

    /// <summary>Offers all missing energy for gems.</summary>
    public static void ShowRefillEnergyDialog()
    {
        // Full energy would make the price 0, as CostToRefillEnergy counts missing points: 3
        // missing at 2 gems each cost 6.
        if (IsFull(CurrencyID.Energy))
            return;
        var dialog = ModalDialogDefinition.Presets.PurchaseConfirmation(
            LocalizedText.Dialog_RefillChalices_Title,
            LocalizedText.Dialog_RefillChalices_Body,
            CurrencyID.Premium,
            CostToRefillEnergy,
            true,
            null,
            false,
            Event_EnergyRefillPurchaseRequested,
            null
        );
        Screens?.OpenUIPanel(dialog, showType: ShowUIType.AddFirst, hideFirstUI: false);
    }

    /// <summary>A level costs more energy than there is.</summary>
    public static void ShowNotEnoughEnergyDialog()
    {
        // With full energy there is nothing to refill, so nothing opens, even if the level costs
        // more than the cap.
        if (IsFull(CurrencyID.Energy))
            return;
        AudioManager.Play(AudioManager.SFX_ShowNeedChalices);
        // What stands in the garden comes before what costs gems.
        var cup =
            Game.InAHomeArea && MatchObjectDefinition.GetDefinition(CupOfCheer) is { } kind && DrawnObject.Owned(kind).Count > 0
                ? kind
                : null;
        // The cup decides both the text and what the dialog shows, so the two must stay in step.
        string ways = cup is null
            ? LocalizedText.Dialog_NotEnoughChalices_BodyB
            : LocalizedText.Get("Script/Dialog_NotEnoughChalices_Cups");
        Screens?.OpenUIPanel(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_NotEnoughChalices_Title,
                $"{LocalizedText.Dialog_NotEnoughChalices_BodyA}\n{ways}",
                CurrencyID.Premium,
                CostToRefillEnergy,
                true,
                cup,
                cup is not null,
                Event_EnergyRefillPurchaseRequested,
                Event_BuyEnergyCancelledAfterNotEnoughEnergyDialog,
                true,
                ADRewardType.Energy
            )
        );
    }

    public static void Event_WaitDelayTimeToAd() { }

    public static void Event_EnergyRefillPurchaseRequested()
    {
        // The price is worked out anew, as energy may have come back while the dialog was open. It
        // must be read before FillEnergy, after which no energy is missing and the price would be
        // 0.
        int cost = CostToRefillEnergy;
        if (!CanAfford(CurrencyID.Premium, cost))
        {
            MyDebug.LogErrorSp($"Somehow confirmed a Chalice purchase when the player can't afford it. Cost: {cost} {CurrencyID.Premium}");
            return;
        }
        // Filling and charging belong to one save scope, so keep both inside it.
        using var save = QVSaveLoad.Together();
        FillEnergy(true);
        AudioManager.Play(AudioManager.SFX_RefillEnergy);
        Charge(CurrencyID.Premium, cost, "energy");
    }

    /// <summary>On the world map, the camp needs no energy.</summary>
    public static void Event_BuyEnergyCancelledAfterNotEnoughEnergyDialog()
    {
        // Without an unlocked camp, or outside the world map, cancelling just ends here.
        if (!Game.InWorld || !Game.IsCampUnlocked())
            return;
        Screens?.OpenUIPanel(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_NoEnergy_ShortcutToCamp_Header,
                LocalizedText.Dialog_NoEnergy_ShortcutToCamp_Body,
                LocalizedText.Button_PlayCamp,
                true,
                MatchObjectDefinition.GetDefinition("Tutorial_GoToCamp"),
                false,
                null,
                Event_BuyEnergyCancelledAfterNotEnoughEnergyDialog_PressedPlayCamp
            ),
            showType: ShowUIType.ReplaceFirst
        );
    }

    public static void Event_BuyEnergyCancelledAfterNotEnoughEnergyDialog_PressedPlayCamp()
    {
        Game.Instance?.StartRoutine(GoToCamp());

        static IEnumerator GoToCamp()
        {
            // CloseAllUI returns how long closing takes, and the scene loads only after that.
            // Unscaled time keeps the wait going when the game's time scale is 0.
            yield return Wait.UnscaledSeconds(Screens?.CloseAllUI(true, true) ?? 0);
            Game.LoadLevelScene();
        }
    }

    /// <summary>Runs an action that costs gems, if there are enough; the action charges them.</summary>
    public static void PayGemButtonAction(int cost, Action? paySuccessAction)
    {
        // Disabled purchases are checked first, so that prompt comes even when there are enough
        // gems. The cost is only compared here: an action that doesn't charge would be free.
        if (!Game.CanMakePurchase)
            Game.ShowDisabledMakePurchasePrompt();
        else if (CanAfford(CurrencyID.Premium, cost))
            paySuccessAction?.Invoke();
        else
            ShowNotEnoughPremiumCurrency();
    }
}
