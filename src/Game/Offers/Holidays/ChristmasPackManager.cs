namespace Zuvivi.Offers;

/// <summary>The pack of Christmas, which a player can buy once, and the countdown that announces it.</summary>
public sealed class ChristmasPackManager() : RemoteOffer<ChristmasPackManager, ChristmasPackConfig>(RemoteConfig.ChristmasPackConfig)
{
    private const string BoughtKey = "ES_EF_Christmas_CurrentLevel";
    private const string BoughtTimeKey = "ES_EF_Christmas_BoughtTime";
    private const string SaveIdPrefix = "ChristmasPack_";

    private readonly HudIcon countDownIcon = new("Icon_ChristmasCountDown", HudRow.Offers, ClickOpenPanel);
    private readonly HudIcon packIcon = new("Icon_ChristmasPack", HudRow.Offers, ClickOpenPackPanel);

    public event Action? AfterPaySuccess;

    public bool IsCHMOpen => Config is { IsOpen: true };

    public bool IsCHMNotice => Config is { IsNotice: true };

    /// <summary>The pack was bought in the current period. It comes back every year.</summary>
    public static bool GetHasBuyPack() =>
        MyEasySave.Load(BoughtKey, false)
        && Instance.Config is { } config
        && TimeUtils.CheckIfTimeBetweenTwoDate(MyEasySave.Load(BoughtTimeKey, TimeUtils.EpochTime), config.Start, config.End);

    public static void SetHasBuyPack(bool isBought)
    {
        MyEasySave.Save(BoughtKey, isBought);
        MyEasySave.Save(BoughtTimeKey, TimeUtils.UtcNow);
    }

    public static void ClickOpenPanel() => UIManager.Instance!.OpenUIPanel("UIPanel_ChristmasCountDown");

    public static void ClickOpenPackPanel()
    {
        if (!GetHasBuyPack())
            UIManager.Instance!.OpenUIPanel("UIPanel_ChristmasPack");
    }

    public void OnUpdatePer1s()
    {
        TryGetConfig();
        FollowCalendar(IsCHMOpen || IsCHMNotice);
        countDownIcon.Offer(IsCHMOpen || IsCHMNotice)?.CountDown(GetLastTime(), IsCHMNotice);
        packIcon.Offer(IsCHMOpen && !GetHasBuyPack())?.CountDown(GetLastTime());
    }

    public string GetLastTime() => Config?.LastTime ?? "0s";

    public PremiumCurrencyPackDefinition? GetPack() => PackOf(SaveIdPrefix + Config?.payID, Config?.payID, Config?.item);

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!Is(pack, SaveIdPrefix))
            return;
        SetHasBuyPack(true);
        AfterPaySuccess?.Invoke();
    }
}
