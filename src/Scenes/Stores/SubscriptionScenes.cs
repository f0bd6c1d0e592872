using static Zuvivi.Stores.PaymentCardListMgr;

namespace Zuvivi.Scenes;

/// <summary>The subscription cards and the star fund.</summary>
internal static class SubscriptionScenes
{
    private static PaymentCardListMgr Cards => PaymentCardListMgr.Instance;

    private static StarFundManager Fund => StarFundManager.Instance;

    [Scene("cards")]
    public static void ForSale() => Cards.OpenPanel();

    [Scene("cards-running")]
    public static void Running()
    {
        // The weekly card is offered only beside the pass button.
        BattlePassSystem.Instance!.ShowOrHideSystem();
        CommonUISystem.Instance!.mainPanel!.battlePassContainer!.SetActive(true);
        foreach (var type in Enum.GetValues<PaymentCardType>())
        {
            Cards.SetLastBuyDate(type, TimeUtils.UtcNow.AddDays(-3));
            Cards.SetLastReceiveDate(type, TimeUtils.UtcNow.AddDays(type == PaymentCardType.BpWeekly ? -1 : 0));
        }
        Cards.OpenPanel();
    }

    [Scene("star-fund")]
    public static void StarFund() => OpenFund("""{"starFundLevel":0,"1":true}""", 44, UIPanel_StarFund.Panel);

    [Scene("star-fund-ticket")]
    public static void WithTicket() =>
        OpenFund("""{"starFundLevel":1,"hasBuyVip":true,"101":true,"101_V":true}""", 110, UIPanel_StarFund.Panel);

    [Scene("star-fund-finished")]
    public static void Finished() => OpenFund("""{"starFundLevel":3}""", 290, UIPanel_StarFund.Panel);

    [Scene("star-fund-last-offer")]
    public static void LastOffer() =>
        OpenFund("""{"starFundLevel":0,"1":true,"2":true,"3":true,"4":true,"5":true,"6":true}""", 58, UIPanel_StarFundPopup.Panel);

    private static void OpenFund(string state, int stars, string panel)
    {
        Fund.ResetAll();
        Fund.ParseSaveData(state);
        Fund.DebugGainStar(stars - Fund.StarNum);
        UIManager.Instance?.OpenUIPanel(panel);
    }
}
