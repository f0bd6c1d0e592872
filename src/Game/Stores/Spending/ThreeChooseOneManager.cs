namespace Zuvivi.Stores;

/// <summary>Three packs, of which the player can buy one in each window.</summary>
public sealed partial class ThreeChooseOneManager()
    : RecurringOffer<ThreeChooseOneManager, ThreeChooseOneConfig>(ThreeChooseOneConfig.Key, Rhythm, "Icon_ThreeChooseOne")
{
    private const string SaveIdPrefix = "ThreeChooseOnePack_";
    private const string EndKey = "LastBuyPackEndTimeKey";

    public static OfferRhythm Rhythm => new(5, DayOfWeek.Monday);

    public override bool IsOpen => base.IsOpen && !CheckIfHasBuyThisPack();

    public static PremiumCurrencyPackDefinition GetPack(ThreeChooseOneItemConfig card) =>
        OfferSave.Pack(SaveIdPrefix + card.billingID, card.billingID, OfferSave.Goods(card.rewards));

    public static string GetLastBuyPackEndTime() => MyEasySave.Load(EndKey);

    public static void SetLastBuyPackEndTime(string endTimeStr) => MyEasySave.Save(EndKey, endTimeStr);

    public bool CheckIfHasBuyThisPack() => ParseEnd(GetLastBuyPackEndTime()).Date == GetCurrentPackEndTime().Date;

    public void OpenThreeChooseOnePanel(bool isAutoOpen, Action? openCall = null)
    {
        if (!IsOpen)
            return;
        openCall?.Invoke();
        OpenPanel("UIPanel_ThreeChooseOnePack", "ThreeChooseOnePack", isAutoOpen, Config!.item_small.billingID);
    }

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!Is(pack, SaveIdPrefix))
            return;
        SetLastBuyPackEndTime(EndText);
        UIManager.Instance?.CloseAllUI(true);
    }

    public Dictionary<string, object?> GetSaveData() => new() { [EndKey] = GetLastBuyPackEndTime() };

    public void ParseSaveData(string? json) => OfferSave.Section(json).RestoreText(EndKey);

    protected override void ClickIcon() => OpenThreeChooseOnePanel(false);
}
