namespace Zuvivi.Hud;

// Buttons of offers and daily rewards. Their features show them, as icons of the HUD.
public sealed partial class UIPanel_MainPanel
{
    private const int BlackFridayBadge = 2;

    public SceneObject btn_logInReward { get; private set; } = null!;

    public SceneObject btn_giftCenter { get; private set; } = null!;

    [SharesLife]
    public SceneObject btn_cumulativePayment { get; private set; } = null!;

    public SceneObject btn_DiamondDeplete { get; private set; } = null!;

    public SceneObject btn_commonPack { get; private set; } = null!;

    public SceneObject btn_dailyPass { get; private set; } = null!;

    public Common_IconBtn btn_halloweenBtn { get; private set; } = null!;

    /// <summary>Puts the Black Friday badge on a button's upper left corner, while the sale lasts.</summary>
    public static void ShowSaleBadge(SceneObject button)
    {
        var size = button.Get<Widget>()!.Size;
        BlackFridayManager.Instance.CreateBFLogo(button, true, BlackFridayBadge, new Vector3(-0.4f * size.X, 0.5f * size.Y, 0));
    }

    private void FindOffers()
    {
        btn_logInReward = Offer("Btn_LogInReward");
        btn_giftCenter = Offer("Btn_GiftCenter");
        btn_cumulativePayment = Offer("Btn_CumulativePayment");
        btn_DiamondDeplete = Offer("Btn_DiamondDeplete");
        btn_commonPack = Offer("Icon_CommonPack");
        btn_dailyPass = Offer("Btn_DailyPass");
        btn_halloweenBtn = Offer("Icon_Halloween").Get<Common_IconBtn>()!;

        SceneObject Offer(string name) => rightTopContainerGrid_InHome_01!.Object.FindChild(name)!;
    }
}
