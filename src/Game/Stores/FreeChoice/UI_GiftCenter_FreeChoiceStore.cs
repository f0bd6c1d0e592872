namespace Zuvivi.Stores;

/// <summary>The gift center's page of the free-choice store: a card for each slot.</summary>
public sealed class UI_GiftCenter_FreeChoiceStore : GiftCenterPage
{
    private const int TimerBadge = 3;

    private float sinceTick;

    [Authored]
    private List<UI_GiftCenter_FreeChoiceCard> cards { get; set; } = [];

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private KitCountdown countDown { get; set; } = null!;

    private static FreeChoiceStoreMgr Store => FreeChoiceStoreMgr.Instance;

    public override void OnStart(PackManager.PackKind kind)
    {
        foreach (var (slot, widget) in cards.Index())
        {
            var card = Store.GetCardData(slot);
            widget.Object.SetActive(card is not null);
            if (card is not null)
                widget.SetInfo(slot, card);
        }
        grid.Reposition();
        countDown.Stop(Store.GetRemainTimeStr());
        BlackFridayManager.Instance.CreateBFLogo(countDown.Object, true, TimerBadge, new Vector3(220, 0, 0));
    }

    protected override void OnFrame()
    {
        if ((sinceTick += Session.Clock.FrameTime) < 1)
            return;
        sinceTick = 0;
        countDown.Stop(Store.GetRemainTimeStr());
        if (Store.GetCfgData() is null)
            UIManager.Instance!.CloseAllUI(true);
    }
}
