using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Offers;

/// <summary>The rows of <see cref="EveryPackTests"/>: here the packs of the pack sheet.</summary>
internal static partial class PackRows
{
    private const string Price = "Container/Window/Buy";
    private const string Prizes = "Container/Window/Prizes";
    private const string ThreeDays = "Container/Window/Page/UI_GiftCenter_S3DayPack/";

    public static PackRow Pushed => new(ClickPushedPack, Price, Prizes, () => Pack_LoopPush.Instance.GetNewChainIndex() == 1);

    public static PackRow PushedThirdPage =>
        Pushed with
        {
            Open = game =>
            {
                ClickPushedPack(game);
                for (int page = 1; page < 3; page++)
                {
                    game.Click(game.Panel<UIPanel_CommonPack>().Object.Find("Container/Window/Next"));
                    game.Host.Frames(60);
                }
                Assert.That(game.Panel<UIPanel_CommonPack>().Pack!.SaveID, Is.EqualTo("10003"));
            },
        };

    public static PackRow Elder =>
        new(_ => Shop_2_Mgr.TryOpenElfPackPanel("Zuvivi_Pegasus_3_Root", "5to2"), Price, Prizes, WasRecorded) { DaysOfSaving = 5 };

    public static PackRow Friday =>
        new(_ => Shop_2_Mgr.TryOpenFridayRelatePackPanel(), Price, Prizes, () => OffersNothing(Shop_2_Mgr.TryOpenFridayRelatePackPanel));

    public static PackRow Honey =>
        new(
            game =>
            {
                Billing.OnPaymentSuccess(new PremiumCurrencyPackDefinition("earlier", "49", 0, new List<GiftReward>(), "", 0.99f));
                game.Run("clock +8d; wait 3; close; wait 1");
                Shop_2_Mgr.TryOpenElfInfiniteStaminaPackPanel();
            },
            Price,
            Prizes,
            () => OffersNothing(Shop_2_Mgr.TryOpenElfInfiniteStaminaPackPanel)
        );

    public static PackRow ThreeDay =>
        new(ClickGiftCenter, ThreeDays + "Buy", ThreeDays + "Day1", () => SuperValue3DayPackManager.Instance.GetWaitReceiveIndex() == 2)
        {
            Collect = ThreeDays + "Receive",
        };

    internal static void ClickGiftCenter(RunningGame game)
    {
        game.Run("finish 1; wait 3; close; wait 1");
        game.Click(CommonUISystem.Instance!.mainPanel!.btn_giftCenter);
    }

    private static void ClickPushedPack(RunningGame game) => game.Click(CommonUISystem.Instance!.mainPanel!.btn_commonPack);

    private static bool OffersNothing(Action open)
    {
        open();
        return !UIManager.HasUI;
    }

    private static bool WasRecorded() => TimeUtils.IsToday(ShopRecorder.Instance.GetLastBuyTime());
}
