using static Zuvivi.Offers.UI_SingleSuperValue3DayPack;

namespace Zuvivi.Offers;

/// <summary>The three day cards with the button that buys them and then collects them; the gift center and the older panel both show it.</summary>
public sealed class ThreeDayOffer : Component
{
    [Authored]
    public KitCountdown CountDown { get; private set; } = null!;

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    [Authored]
    private KitButton receiveBtn { get; set; } = null!;

    [Authored]
    private PackWorthBadge saleTip { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private List<UI_SingleSuperValue3DayPack> UI_Packs { get; set; } = null!;

    /// <param name="purchase">What is paid for; a sale's limit goes by its save id.</param>
    /// <param name="next">The day whose reward is next; 0 while the pack isn't bought.</param>
    /// <param name="refresh">Called when the next reward becomes due.</param>
    public void Show(
        List<PremiumCurrencyPackDefinition> packs,
        PremiumCurrencyPackDefinition purchase,
        int next,
        bool isDue,
        Action click,
        Action refresh
    )
    {
        bool isBought = next != 0;
        descLabel.Text = LocalizedText.Get("Packs/ThreeDayDesc");
        buyBtn.Object.SetActive(!isBought);
        receiveBtn.Object.SetActive(isBought);
        CountDown.Object.SetActive(!isBought);
        saleTip.Object.SetActive(false);
        buyBtn.Button.SetClick(click);
        receiveBtn.SetClick(click);
        receiveBtn.SetText(LocalizedText.Get("Script/Receive"));
        receiveBtn.SetInteractable(isDue);
        if (!isBought)
        {
            buyBtn.Show(purchase);
            saleTip.Show(packs[0]);
        }
        for (int day = 1; day <= Math.Min(UI_Packs.Count, packs.Count); day++)
        {
            var state =
                day < next ? PackState.received
                : day > next ? PackState.locked
                : isDue ? PackState.waitReceive
                : PackState.countDown;
            UI_Packs[day - 1].SetPackInfo(day, packs[day - 1], state, refresh);
        }
    }
}
