namespace Zuvivi.Goals;

// The game itself doesn't call these.
public sealed partial class UIPanel_FreshmanEnergy
{
    /// <summary>The grant for gems. The template has no button for it.</summary>
    public void OnBuyEnergyPlayerConfirmed()
    {
        if (!Currencies.CanAfford(CurrencyID.Premium, GemCost))
        {
            GuiManager.ErrorMessage(
                $"Somehow confirmed a Chalice purchase when the player can't afford it. Cost: {GemCost} {CurrencyID.Premium}"
            );
            return;
        }
        using var save = QVSaveLoad.Together();
        receiveInfinityEnergy = Newcomers.CollectedNow();
        SetInfo();
        if (!receiveInfinityEnergy)
            return;
        QVAnalyticsHelper.TrackFreshmanEnergyInfo("collected_gem");
        Currencies.Charge(CurrencyID.Premium, GemCost, "freshmanEnergy");
        AudioManager.Play(AudioManager.SFX_BuyFromShop);
    }
}
