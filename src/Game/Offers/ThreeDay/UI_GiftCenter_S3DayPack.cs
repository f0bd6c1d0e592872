namespace Zuvivi.Offers;

/// <summary>The gift center's page of the three-day pack.</summary>
public sealed class UI_GiftCenter_S3DayPack : GiftCenterPage
{
    private const int TimerBadge = 3;

    private int shownSecond;

    [Authored]
    private ThreeDayOffer offer { get; set; } = null!;

    private static SuperValue3DayPackManager Manager => SuperValue3DayPackManager.Instance;

    public override void OnStart(PackManager.PackKind kind)
    {
        if (Manager.packDefinitions is not { Count: > 0 } packs)
            return;
        offer.Show(
            packs,
            PurchaseOf(packs[0]),
            Manager.GetWaitReceiveIndex(),
            Manager.IsCanGetRewardNow(),
            ClickBuyBtn,
            PackManager.RefreshGiftCenter
        );
        // Over the countdown, on the corner of the first card: there is no room beside it.
        BlackFridayManager.Instance.CreateBFLogo(offer.CountDown.Object, true, TimerBadge, new Vector3(-122, 122, 0));
        ShowCountDown();
    }

    public void ClickBuyBtn()
    {
        if (Manager.packDefinitions is not { Count: > 0 } packs)
            return;
        int next = Manager.GetWaitReceiveIndex();
        if (next == 0)
        {
            Billing.TryMakePurchase(PurchaseOf(packs[0]));
            return;
        }
        if (!Manager.IsCanGetRewardNow())
            return;
        using (QVSaveLoad.Together())
        {
            Manager.ReceivePack();
            PackUtil.DropPackInLevel(packs[next - 1]);
            QVSaveLoad.SavePlayerData();
        }
        PackManager.RefreshGiftCenter();
    }

    protected override void OnFrame()
    {
        if (TimeUtils.UtcNow.Second == shownSecond)
            return;
        ShowCountDown();
        // A computer that slept into the next sale keeps the page: the new day's tick begins the week.
        if (!Manager.IsOpen())
            PackManager.RefreshGiftCenter();
    }

    private static PremiumCurrencyPackDefinition PurchaseOf(PremiumCurrencyPackDefinition firstDay) =>
        SuperValue3DayPackManager.CreatePurchase(SuperValue3DayPackManager.SaveIDPrefix + firstDay.SaveID, firstDay);

    private void ShowCountDown()
    {
        shownSecond = TimeUtils.UtcNow.Second;
        offer.CountDown.Stop(Manager.GetCountDown());
    }
}
