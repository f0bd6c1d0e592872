namespace Zuvivi.Offers;

/// <summary>A ladder of packs, each sold after the one before. Every cycle brings another ladder.</summary>
public sealed class ElvesCyclePackManager() : RemoteOffer<ElvesCyclePackManager, ElvesCyclePackConfig>(RemoteConfig.ElvesCyclePackConfig)
{
    private const string LastIndexKey = "ES_EF_ElvesCycle_BlackFriday_LastIndex";
    private const string LevelKey = "ES_EF_ElvesCycle_BlackFriday_CurrentLevel";
    private const string PurchasesKey = "ES_EF_ElvesCycle_BlackFriday_PurchasePack";
    private const string PeriodKey = "ES_EF_ElvesCycle_BlackFriday_PeriodStart";

    private HudIcon? icon;
    private int purchasedIndex = -1;
    private int purchasedLevel = -1;

    public event Action? OnChangePack;

    public bool IsECPOpen => Config is { IsOpen: true };

    /// <summary>When the next ladder comes, or the period ends.</summary>
    public DateTime CycleEnd =>
        Config is not { } config ? TimeUtils.EpochTime
        : config.cycleTime > 0 && config.Start.AddSeconds((long)config.cycleTime * (GetTotalIndex() + 1)) is var next && next < config.End
            ? next
        : config.End;

    public static int GetCurrentLevel() => MyEasySave.Load(LevelKey, 0);

    public static void SetCurrentLevel(int level) => MyEasySave.Save(LevelKey, level);

    /// <summary>The cycle number last seen.</summary>
    public static int GetLastIndex() => MyEasySave.Load(LastIndexKey, 0);

    public static void SetLastIndex(int index) => MyEasySave.Save(LastIndexKey, index);

    public static void SetTotalPurchaseList(string json) => MyEasySave.Save(PurchasesKey, json);

    /// <summary>Cycle number and level of each purchase, as in "3-0".</summary>
    public static List<string?> GetTotalPurchaseList() => MyEasySave.LoadJson<List<string?>>(PurchasesKey, "The elf packs");

    /// <summary>The cycle number; -1 while closed.</summary>
    public int GetTotalIndex() =>
        Config is not { IsOpen: true } config ? -1
        : config.cycleTime == 0 ? 0
        : (int)((long)(TimeUtils.UtcNow - config.Start).TotalSeconds / config.cycleTime);

    public int GetCurrentPackIndex() =>
        GetTotalIndex() is var cycle && cycle >= 0 && Config!.contentDict is { Count: > 0 } ladders ? cycle % ladders.Count : cycle;

    public ElvesCyclePackContentConfing? GetContent(int index, int level) =>
        Config?.contentDict?.GetValueOrDefault(index)?.ElementAtOrDefault(level);

    public List<GiftReward> GetPackReward(int index, int level) => GameUtil.GetGiftRewards(GetContent(index, level)?.reward);

    public PremiumCurrencyPackDefinition? GetPack(int index, int level) =>
        GetContent(index, level) is { } content
            ? PackOf($"ElvesCyclePack_BlackFriday_{index}_{level}", content.billingID, content.reward)
            : null;

    public string GetThisPackLastTime() => IsECPOpen ? OfferPeriod.TextUntil(CycleEnd) : "";

    /// <summary>Nothing is left to buy in this cycle.</summary>
    public bool CheckIfHasPurchase() =>
        GetContent(GetCurrentPackIndex(), GetCurrentLevel()) is null
        || GetTotalPurchaseList().Contains($"{GetTotalIndex()}-{GetCurrentLevel()}");

    public void OnUpdatePer1s()
    {
        FollowCalendar(IsECPOpen);
        if (GetConfig() is not null)
            FollowCycle();
        // Loading a template loads its pictures, so its kind is checked only while the offer is open.
        if (
            Config is { IsOpen: true } config
            && !(Holds<UIPanel_BlackFridayElfPack>(config.panelName) && Holds<Common_IconBtn>(config.iconName))
        )
        {
            Session.Log.Error(
                $"The remote value {RemoteConfig.ElvesCyclePackConfig} is ignored: panelName or iconName names a template of another kind"
            );
            Config = null;
        }
        if (Config?.iconName is { Length: > 0 } template)
            icon ??= new HudIcon(template, HudRow.Offers, ClickOpenPanel);
        icon?.Offer(IsECPOpen)?.CountDown(GetThisPackLastTime(), CheckIfHasPurchase());
    }

    /// <summary>Begins at the first level when the cycle has changed.</summary>
    public void FollowCycle()
    {
        int cycle = GetTotalIndex();
        // Cycle numbers repeat in every period: last year's purchases would block this year's days.
        bool isNewPeriod = cycle >= 0 && MyEasySave.Load(PeriodKey, TimeUtils.EpochTime) != Config!.Start;
        if (isNewPeriod)
        {
            MyEasySave.Save(PeriodKey, Config!.Start);
            SetTotalPurchaseList("");
        }
        if (!isNewPeriod && cycle == GetLastIndex())
            return;
        SetLastIndex(cycle);
        SetCurrentLevel(0);
        OnChangePack?.Invoke();
    }

    public void ClickOpenPanel()
    {
        if (Config?.panelName is { Length: > 0 } panel)
            UIManager.Instance!.OpenUIPanel(panel);
    }

    public void BuyCurrentPack()
    {
        FollowCycle();
        (purchasedIndex, purchasedLevel) = (GetTotalIndex(), GetCurrentLevel());
        Billing.TryMakePurchase(GetPack(GetCurrentPackIndex(), purchasedLevel));
    }

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!Is(pack, "ElvesCyclePack_") || purchasedIndex == -1)
            return;
        QVAnalyticsHelper.ElvesCycle_BuyPack(purchasedLevel, purchasedIndex);
        SetTotalPurchaseList(Json.Write(GetTotalPurchaseList().Union([$"{purchasedIndex}-{purchasedLevel}"])));
        // A purchase that was confirmed after its cycle ended skips no level of the next ladder.
        if (purchasedIndex == GetTotalIndex())
            SetCurrentLevel(purchasedLevel + 1);
        OnChangePack?.Invoke();
    }

    private static bool Holds<T>(string? template)
        where T : Component => string.IsNullOrEmpty(template) || Resources.Load<SceneObject>(template)?.Get<T>() is not null;
}
