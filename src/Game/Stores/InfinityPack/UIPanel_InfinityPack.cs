using static Zuvivi.Stores.UI_InfinityPackItemCard;

namespace Zuvivi.Stores;

/// <summary>Shows three cards of the endless chain, and slides them on when the chain has advanced.</summary>
public sealed class UIPanel_InfinityPack : OfferPanel
{
    private int shownIndex = -1;
    private Motion? advance;

    /// <summary>From left to right.</summary>
    [Authored]
    private List<UI_InfinityPackItemCard> cards { get; set; } = [];

    [Authored]
    private float cardSpacing { get; set; }

    [Authored]
    private SceneObject blocker { get; set; } = null!;

    private static InfinityPackManager Offer => InfinityPackManager.Instance;

    private bool IsBehindChain => shownIndex != InfinityPackManager.Index;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
    }

    public override void OnRefresh()
    {
        if (Offer.GetConfig() is not null)
            ShowCards();
    }

    protected override DateTime? Fill()
    {
        title.Text = LocalizedText.Get("UI/InfinityConfig/Title");
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
        return Offer.IsOpen ? Offer.GetCurrentPackEndTime() : null;
    }

    // A paid card is delivered while the store's question covers the panel: the step shows when it is back on top.
    protected override void OnFrame()
    {
        if (
            advance is not { IsPlaying: true }
            && shownIndex >= 0
            && isShowUI
            && !UIManager.IsBusy
            && UIManager.GetCurrentActiveUI() == this
            && IsBehindChain
        )
            PlayAdvance();
    }

    protected override void OnDestroyed() => advance?.Kill();

    private static Motion Fade(Widget widget, float from, float to, float seconds) =>
        Motion.Value(from, to, seconds, alpha => widget.Alpha = alpha);

    private static Motion Scale(Component card, float to, float seconds) => Motion.ScaleTo(card.Object, new Vector3(to, to, 1), seconds);

    private Vector3 PlaceOf(PosInfo pos) => new(((int)pos - 1) * cardSpacing, 0, 0);

    private void ShowCards()
    {
        advance?.Kill();
        blocker.SetActive(false);
        shownIndex = InfinityPackManager.Index;
        foreach (var pos in Enum.GetValues<PosInfo>())
            ShowCard(pos, 1);
    }

    private void ShowCard(PosInfo pos, float scale)
    {
        var card = cards[(int)pos];
        card.Object.SetActive(true);
        (card.Object.LocalPosition, card.Object.LocalScale) = (PlaceOf(pos), new Vector3(scale, scale, 1));
        card.Get<Widget>()!.Alpha = 1;
        card.SetItemInfo(Offer.GetOneCard(InfinityPackManager.LeftOffset - (int)pos), Take);
        card.SetState(pos);
    }

    private void Take()
    {
        if (!IsBehindChain && advance is not { IsPlaying: true } && Offer.IsOpen)
            Offer.TakeLeftCard();
    }

    private void PlayAdvance()
    {
        if (++shownIndex != InfinityPackManager.Index)
        {
            ShowCards();
            return;
        }
        var (left, middle, right) = (cards[0], cards[1], cards[2]);
        blocker.SetActive(true);
        advance = new Timeline()
            .Insert(0, Scale(left, 1.1f, 0.3f))
            .Insert(0, Fade(left.Buy.Get<Widget>()!, 1, 0.2f, 0.2f))
            .Insert(
                0.2f,
                new Timeline().AddCall(() =>
                {
                    left.Buy.Object.SetActive(false);
                    left.Bought.Object.SetActive(true);
                })
            )
            .Insert(0.2f, Fade(left.Bought, 0, 1, 0.3f))
            .Insert(0.3f, Scale(left, 0.5f, 0.3f))
            .Insert(0.3f, Fade(left.Get<Widget>()!, 1, 0.2f, 0.3f))
            .AddCall(() =>
            {
                // The taken card's widget comes back on the right.
                left.Object.SetActive(false);
                middle.SetState(PosInfo.Left);
                right.SetState(PosInfo.Mid);
                cards = [middle, right, left];
            })
            .Append(Motion.LocalMoveTo(middle.Object, PlaceOf(PosInfo.Left), 0.4f))
            .Join(Motion.LocalMoveTo(right.Object, PlaceOf(PosInfo.Mid), 0.4f))
            .OnComplete(PopNewCard);
    }

    private void PopNewCard()
    {
        ShowCard(PosInfo.Right, 0.9f);
        advance = new Timeline()
            .Append(Scale(cards[2], 1.2f, 0.2f))
            .AddCall(() => blocker.SetActive(false))
            .Append(Scale(cards[2], 1, 0.2f));
    }
}
