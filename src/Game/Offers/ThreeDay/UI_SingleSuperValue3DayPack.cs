namespace Zuvivi.Offers;

/// <summary>The rewards of one day of the three-day pack.</summary>
public sealed class UI_SingleSuperValue3DayPack : Component
{
    public enum PackState
    {
        locked = 0,
        waitReceive = 1,
        received = 2,
        countDown = 3,
    }

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    [Authored]
    private Label dayLabel { get; set; } = null!;

    [Authored]
    private PackContents singleItems { get; set; } = null!;

    [Authored]
    private SceneObject lockImage { get; set; } = null!;

    [Authored]
    private SceneObject receiveImage { get; set; } = null!;

    [Authored]
    private SceneObject ring { get; set; } = null!;

    [Authored]
    private KitCountdown countDown { get; set; } = null!;

    public PackState state { get; private set; }

    /// <param name="onDue">Called on the next day by a card that counts down.</param>
    public void SetPackInfo(int day, PremiumCurrencyPackDefinition packDef, PackState packState, Action onDue)
    {
        state = packState;
        dayLabel.Text = LocalizedText.Get("Packs/Day").Replace("{0}", day.ToThousandthString(), StringComparison.Ordinal);
        singleItems.ShowGemsFirst(packDef);
        card.SpriteName = state switch
        {
            PackState.waitReceive => "kit_card_gold",
            PackState.received => "kit_card_stone",
            _ => "kit_card_violet",
        };
        lockImage.SetActive(state == PackState.locked);
        receiveImage.SetActive(state == PackState.received);
        ring.SetActive(state == PackState.waitReceive);
        countDown.Object.SetActive(state == PackState.countDown);
        if (state == PackState.countDown)
            countDown.Run(new TimeStamp(Since.NextDay), onDue);
    }

    public void SetCountDownTime(string text) => countDown.Stop(text);
}
