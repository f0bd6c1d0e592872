/*
 * Holds a debug helper for storage limits, a variant of the energy dialog that leads to an ad, and
 * a confirmation step before PayGemButtonAction. The ad variant falls back to
 * ShowNotEnoughEnergyDialog when no ad can be shown or the player declines.
 */
namespace Zuvivi.Loot;

// The game itself doesn't call these.
public static partial class Currencies
{
    /// <summary>
    /// Cuts the amount down to the new base cap, so 25 with a cap of 10 becomes 10. Gems keep their
    /// amount.
    /// </summary>
    public static void DEBUG_CheatCapTo(CurrencyID currency, int cap)
    {
        SetBaseCurrencyCaps(currency, cap);
        if (currency != CurrencyID.Premium && GetCurrencyAmount(currency) > cap)
            SetCurrencyAmount(currency, cap, false, "DEBUG_CheatCapTo");
    }

    /// <summary>The same with a video that begins by itself, where there is one.</summary>
    public static void ShowNotEnoughEnergyAutoTimeToAD()
    {
        if (!AdManager.CanShowAD_RewardedInterstitial(AdManager.ADTag.Default))
        {
            // Returns before the sound below, because this dialog plays the same one itself.
            ShowNotEnoughEnergyDialog();
            return;
        }
        AudioManager.Play(AudioManager.SFX_ShowNeedChalices);
        Screens?.OpenUIPanel(
            ModalDialogDefinition.Presets.AutoToAdDialog(
                LocalizedText.Dialog_AutoToAd_Title,
                LocalizedText.Dialog_AutoToAd_Body,
                SecondsUntilAd,
                Event_WaitDelayTimeToAd,
                Event_GoOutNoThanks,
                AdManager.ADTag.Default,
                false,
                "",
                TimeSpan.Zero,
                ADRewardType.Energy
            )
        );
    }

    public static void Event_GoOutNoThanks() => ShowNotEnoughEnergyDialog();

    /// <summary>Asks first.</summary>
    public static void PayGemButtonActionWithConfirm(
        int cost,
        Action? paySuccessAction,
        string confirmHeaderStr,
        string confirmBodyStr,
        MatchObjectDefinition? confirmObjDef
    )
    {
        // Something free needs no question, so the action runs at once and skips the checks in
        // PayGemButtonAction.
        if (cost <= 0)
        {
            paySuccessAction?.Invoke();
            return;
        }
        // Whether the gems suffice is checked on confirming, not on opening, so a balance that
        // changes meanwhile counts.
        Screens?.OpenUIPanel(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                confirmHeaderStr,
                confirmBodyStr,
                CurrencyID.Premium,
                cost,
                false,
                confirmObjDef,
                false,
                () => PayGemButtonAction(cost, paySuccessAction),
                null
            )
        );
    }
}
