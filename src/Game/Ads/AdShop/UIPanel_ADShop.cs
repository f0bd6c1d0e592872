namespace Zuvivi.Ads;

/// <summary>The list of gifts for videos, in the daily panel and in an event's shop. It fills itself when it is enabled.</summary>
public sealed class UIPanel_ADShop : UIBase
{
    private const string Card = "UI_ADShop_Item";

    private readonly List<UI_ADShop_Item> cards = [];
    private bool mustRefresh;

    public IReadOnlyList<UI_ADShop_Item> Cards => cards;

    [Authored]
    private bool isOfEvent { get; set; }

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private KitCountdown countDown { get; set; } = null!;

    [Authored]
    private KitNotice allTaken { get; set; } = null!;

    public void RefreshUIItems(bool forceUpdate)
    {
        IAdShop shop = isOfEvent ? EventAdShopMgr.Instance : ADShopSystem.Instance;
        shop.RefreshData(forceUpdate);
        List<ADShop_Task> tasks = [.. (shop.adShopTaskDict ?? []).Values];
        bool rebuilds = cards.Count != tasks.Count;
        if (rebuilds)
        {
            CleanAll();
            tasks.RemoveAll(static task => task.IsUsedUp);
            while (cards.Count < tasks.Count && UIPoolManager.Instance?.Spawn(Card, grid.Object)?.Get<UI_ADShop_Item>() is { } card)
                cards.Add(card);
            grid.Reposition();
            scrollView.ResetPosition();
        }
        foreach (var (card, task) in cards.Zip(tasks))
            card.SetItemInfo(task);
        if (cards.Count == 0)
            allTaken.Show(LocalizedText.Get("UI/Shows/ShopEmpty"));
        else
            allTaken.Hide();
    }

    public void SetCountDownDate() => countDown.RunUntil(Since.NextDay, () =>
        {
            RefreshUIItems(true);
            SetCountDownDate();
        });

    public void CleanAll()
    {
        foreach (var card in cards)
            UIPoolManager.Instance?.UnSpawn(Card, card.Object);
        cards.Clear();
    }

    // The children aren't ready before the first frame.
    protected override void OnEnabled() => mustRefresh = true;

    protected override void OnFrame()
    {
        if (!mustRefresh)
            return;
        mustRefresh = false;
        RefreshUIItems(false);
        SetCountDownDate();
    }
}
