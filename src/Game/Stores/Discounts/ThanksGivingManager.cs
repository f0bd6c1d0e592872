namespace Zuvivi.Stores;

/// <summary>The two packs of Thanksgiving, sold one after the other and once in a player's life.</summary>
public sealed class ThanksGivingManager() : RemoteOffer<ThanksGivingManager, ThanksGivingConfig>(RemoteConfig.ThanksGivingPackConfig)
{
    public const int Levels = 2;
    private const string LevelKey = "ES_EF_ThanksGiving_CurrentLevel";
    private const string SaveIdPrefix = "ThanksGivingPack_";

    private readonly HudIcon icon = new("Icon_ThanksGiving", HudRow.Offers, ClickOpenPanel);

    public event Action? OnChangePack;

    public bool IsTGOpen => Config is { IsOpen: true };

    public static int GetCurrentLevel() => MyEasySave.Load(LevelKey, 0);

    public static void SetCurrentLevel(int level) => MyEasySave.Save(LevelKey, level);

    public static void ClickOpenPanel() => UIManager.Instance!.OpenUIPanel("UIPanel_ThanksGivingPack");

    public void OnUpdatePer1s()
    {
        GetConfig();
        FollowCalendar(IsTGOpen);
        UpdateIconState();
    }

    public void UpdateIconState() => icon.Offer(IsTGOpen && GetCurrentLevel() < Levels)?.CountDown(GetThisPackLastTime());

    public string GetThisPackLastTime() => IsTGOpen ? OfferPeriod.TextUntil(Config!.End) : "";

    public ThanksGivingPack? GetReward(int level) => level < Levels ? Config?.content?.GetValueOrDefault(level) : null;

    public PremiumCurrencyPackDefinition? GetPack(int level) =>
        GetReward(level) is { } entry ? PackOf(SaveIdPrefix + level, entry.billingID, entry.rewardStr) : null;

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!Is(pack, SaveIdPrefix))
            return;
        QVAnalyticsHelper.ThanksGiving_BuyPack(GetCurrentLevel());
        SetCurrentLevel(GetCurrentLevel() + 1);
        OnChangePack?.Invoke();
    }
}
