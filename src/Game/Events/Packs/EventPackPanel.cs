namespace Zuvivi.Events;

/// <summary>What the panels of an event's packs share: up to three cards on the event's land.</summary>
public abstract class EventPackPanel : PopupUIBase, IModalDialog
{
    private const float CardSpacing = 356;
    private const float WidthBesideCards = 480;

    private const float PrizeWidth = 320;

    protected string eventName { get; private set; } = "";
    protected List<PremiumCurrencyPackDefinition> packDefs { get; private set; } = [];

    [Authored]
    protected Widget window { get; set; } = null!;

    [Authored]
    protected EventStage stage { get; set; } = null!;

    [Authored]
    protected Label titleLabel { get; set; } = null!;

    [Authored]
    protected Label tipLabel { get; set; } = null!;

    [Authored]
    protected List<UI_SinglePack> cards { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        var packs = (UI_CommonPackDefinition)definition;
        (packDefs, eventName) = (
            packs.packDefs,
            packs.eventName.Length > 0 ? packs.eventName : KXEventManager.GetCurrentEventNameInLevel()
        );
        foreach (var pack in packDefs)
            pack.classifyTag = "eventPack";
    }

    public override void OnShowBegin()
    {
        stage.Show(eventName);
        int count = Math.Min(packDefs.Count, cards.Count);
        float cardWidth = count == 1 ? 2 * PrizeWidth : PrizeWidth;
        foreach (var (i, card) in cards.Index())
        {
            card.Object.SetActive(i < count);
            if (i >= count)
                continue;
            card.SetPackInfo(packDefs[i], CanBuy(i + 1) ? OnClickBuyBtn : null, isFree: false);
            card.OnShowBegin();
            card.Object.LocalPosition = new Vector3((i - (count - 1) / 2f) * CardSpacing, 0, 0);
            FitCard(card.Object, cardWidth);
        }
        window.Size = window.Size with { X = WidthBesideCards + count * (cardWidth + CardSpacing - PrizeWidth) };
    }

    /// <param name="number">The card, counted from 1.</param>
    protected virtual bool CanBuy(int number) => true;

    // A pack that stands alone has a wide card; rewards shrink to the card's width.
    private static void FitCard(SceneObject card, float width)
    {
        var back = card.Find("Back")!.Get<Widget>()!;
        back.Size = back.Size with { X = width + 20 };
        var prizes = card.Find("Prizes")!;
        float scale = Math.Min(1, width / (Math.Max(prizes.Children.Count(static cell => cell.Active), 1) * prizes.Get<Grid>()!.CellWidth));
        prizes.LocalScale = new Vector3(scale, scale, 1);
    }

    private void OnClickBuyBtn(UI_SinglePack card)
    {
        if (!PackUtil.BuyFromCard(card.packDef))
            ClickCloseBtnEvent();
    }
}
