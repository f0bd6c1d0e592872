using System.Globalization;

namespace Zuvivi.Shop;

// Cards that stay bought for good. They are kept in memory, in the player's record and in a cloud document.
// The catalog sells none, since no panel collects their daily gems.
public sealed partial class PremiumShopSystem
{
    public const int PermanentCardCount = 2;
    public const string PermanentCardPrefix = "lt_card_";

    private const string IsBuyKey = "PC_IsBuy_";
    private const string GemsKey = "PC_Gems_";
    private const string LastCollectedKey = "PC_LastCollected_";
    private const string TotalDaysKey = "PC_TotalCollectedDays_";

    public bool IsInLoading_PermanentCardData { get; private set; } = true;

    public bool HasLoaded_PermanentCardData { get; private set; }

    public List<PermanentCardData> PermanentCardDataList { get; private set; } = [];

    public bool IsPermanentCardDataReady => HasLoaded_PermanentCardData && !IsInLoading_PermanentCardData;

    private static IEnumerable<string> CardIds => Enumerable.Range(1, PermanentCardCount).Select(number => PermanentCardPrefix + number);

    public static string DescribePermanentCard(PremiumCurrencyPackDefinition pack) =>
        LocalizedText
            .Get("Script/Login_Bonus_Day_Permanent")
            .Replace("{0}", pack.NumberOfGems.ToThousandthString(), StringComparison.Ordinal);

    public static void ShowPermanentConfirm(PremiumCurrencyPackDefinition pack) =>
        UIManager.Show(
            new ModalDefinition_DailyPassConfirm_v2(
                pack,
                LocalizedText.Get("SceneUI/PremiumShop/LifetimeCardTitle"),
                $"[983A07]{DescribePermanentCard(pack)}[-]",
                LocalizedText.Get("Dialogs/IAP_Bonus_Objects"),
                UIBtnType.Blue,
                null,
                () => Billing.TryMakePurchase(pack),
                null
            ),
            UILayer.PopupNear
        );

    public void LoadPermanentCardData(Action? onLoaded)
    {
        IsInLoading_PermanentCardData = true;
        FirestoreKV_MonthlyCard.Instance.GetAllKeyValue(values =>
        {
            ParseFirestoreData_PermanentCard(values);
            (IsInLoading_PermanentCardData, HasLoaded_PermanentCardData) = (false, true);
            onLoaded?.Invoke();
        });
    }

    public void RefreshShowMainPanelTip()
    {
        HUDButtonSpotManager.UpdateButtonVisibility();
        if (!HasLoaded_PermanentCardData)
            LoadPermanentCardData(HUDButtonSpotManager.UpdateButtonVisibility);
    }

    /// <summary>Takes the cloud's cards, and writes them to the record when it knows another number of bought ones.</summary>
    public void ParseFirestoreData_PermanentCard(Dictionary<string, object?> values)
    {
        PermanentCardDataList =
        [
            .. CardIds.Select(id => new PermanentCardData(
                id,
                ServerUtils.GetInt(values, GemsKey + id),
                bool.TryParse(ServerUtils.GetString(values, IsBuyKey + id), out bool isBought) && isBought,
                DateTime.TryParse(ServerUtils.GetString(values, LastCollectedKey + id), CultureInfo.InvariantCulture, out var last)
                    ? last
                    : DateTime.MinValue,
                ServerUtils.GetInt(values, TotalDaysKey + id)
            )),
        ];
        var local = GetLocalPremanentData();
        if (CountBought(PermanentCardDataList) is > 0 and var bought && bought != CountBought(local))
            PermanentCardDataList.ForEach(SavePermanentCardDataToLocal);
        // What was collected last may not have reached the cloud before the program was killed.
        PermanentCardDataList = PermanentCardDataList.ConvertAll(card =>
            card.isBuyPermanentCard
            && local.Find(each => each.saveID == card.saveID) is { isBuyPermanentCard: true } own
            && own.lastCollectedDateTime > card.lastCollectedDateTime
                ? own
                : card
        );
    }

    public void SaveAllLocalData_ToFireStore()
    {
        if (!ServerManager.IsCanSend())
            return;
        var local = GetLocalPremanentData();
        if (CountBought(local) is > 0 and var bought && bought != CountBought(PermanentCardDataList))
            local.ForEach(Store);
    }

    public bool HasPaidPermanentCard(string saveID) => FindCard(saveID) is { isBuyPermanentCard: true };

    /// <summary>The card is paid for, so it is granted and recorded even before the server's time or the cloud document is known.</summary>
    public void GivePayPermanentCardReward(PremiumCurrencyPackDefinition pack)
    {
        UIManager.Instance?.CloseUIPanel_StackFirst();
        PaymentCardListMgr.Instance.OpenPanel();
        GameRewardHelper.GrantAtHome(pack.GiftRewards, GameRewardHelper.Tip_Common, pack.SaveID);
        AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
        if (PermanentCardDataList.Concat(GetLocalPremanentData()).FirstOrDefault(each => each.saveID == pack.SaveID) is { } card)
            Store(card with { isBuyPermanentCard = true, gemsPerDay = pack.NumberOfGems });
        RefreshShowMainPanelTip();
    }

    private static int CountBought(List<PermanentCardData> cards) => cards.Count(card => card.isBuyPermanentCard);

    private static List<PermanentCardData> GetLocalPremanentData() =>
        [
            .. CardIds.Select(id => new PermanentCardData(
                id,
                MyEasySave.Load(GemsKey + id, 0),
                MyEasySave.Load(IsBuyKey + id, false),
                new DateTime(MyEasySave.Load(LastCollectedKey + id, 0L)),
                MyEasySave.Load(TotalDaysKey + id, 0)
            )),
        ];

    private static void SavePermanentCardDataToLocal(PermanentCardData card)
    {
        MyEasySave.Save(IsBuyKey + card.saveID, card.isBuyPermanentCard);
        MyEasySave.Save(GemsKey + card.saveID, card.gemsPerDay);
        MyEasySave.Save(LastCollectedKey + card.saveID, card.lastCollectedDateTime.Ticks);
        MyEasySave.Save(TotalDaysKey + card.saveID, card.totalCollectedDays);
    }

    private PermanentCardData? FindCard(string saveID)
    {
        if (!IsPermanentCardDataReady || saveID.Length == 0)
            return null;
        var card = PermanentCardDataList.Find(each => each.saveID == saveID);
        if (card is null)
            Session.Log.Info("cannot find this saveID:" + saveID);
        return card;
    }

    // Writes all three copies.
    private void Store(PermanentCardData card)
    {
        PermanentCardDataList = [.. PermanentCardDataList.Where(each => each.saveID != card.saveID), card];
        SavePermanentCardDataToLocal(card);
        FirestoreKV_MonthlyCard.Instance.SetKeyValue(
            new Dictionary<string, object?>
            {
                [IsBuyKey + card.saveID] = card.isBuyPermanentCard,
                [GemsKey + card.saveID] = card.gemsPerDay,
                [LastCollectedKey + card.saveID] = card.lastCollectedDateTime.ToString(CultureInfo.InvariantCulture),
                [TotalDaysKey + card.saveID] = card.totalCollectedDays,
            }
        );
    }

    /// <summary>The state of one lifetime card.</summary>
    public sealed record PermanentCardData(
        string saveID,
        int gemsPerDay,
        bool isBuyPermanentCard,
        DateTime lastCollectedDateTime,
        int totalCollectedDays
    );
}
