namespace Zuvivi.Collections;

// The card row. A few widgets serve a row of any length: entry i is shown by widget i modulo their number.
public sealed partial class ElvesBookView
{
    private const string CardTemplate = "UI_ElvesBook_Item";
    private const int firstEmptyWidth = 50;
    private const int oneCardWidth = 374;
    private const int CardWidgets = 6;

    private readonly List<ElvesBookItemView> items = [];
    private readonly int[] entryOfWidget = new int[CardWidgets];
    private Action<ElvesBookItemView, int>? fillCard;
    private int cardCount;

    [Authored]
    public ScrollView contentScrollView { get; private set; } = null!;

    /// <summary>As wide as all cards together, so that the scroll view knows the row's ends.</summary>
    [Authored]
    private Widget rowExtent { get; set; } = null!;

    [Authored]
    private KitNotice notice { get; set; } = null!;

    /// <summary>The cards in view, from left to right.</summary>
    public List<ElvesBookItemView> GetItems() =>
        [.. items.Where(static card => card.Object.Active).OrderBy(static card => card.Object.LocalPosition.X)];

    public ElvesBookItemView? GetItem(ulong guid) => items.Find(card => card.Object.Active && card.id == guid);

    /// <param name="fill">Fills a card with an entry, now and whenever that scrolls into view.</param>
    public void InstantiateItems(int count, Action<ElvesBookItemView, int> fill)
    {
        bool isShorter = count < cardCount;
        (cardCount, fillCard) = (count, fill);
        float width = Math.Max(
            count * oneCardWidth + firstEmptyWidth,
            contentScrollView.Panel.ClipSize.X - 2 * contentScrollView.Panel.Softness.X
        );
        rowExtent.Size = rowExtent.Size with { X = width };
        rowExtent.Object.LocalPosition = new Vector3(CardX(0) + (width - oneCardWidth) / 2, 0, 0);
        contentScrollView.InvalidateBounds();
        Array.Fill(entryOfWidget, -1);
        foreach (var card in items)
            card.Object.SetActive(false);
        if (isShorter)
            contentScrollView.RestrictWithinPanel(instant: true);
        ShowCardsInView();
        if (count > 1)
            notice.Hide();
        else
            notice.Show(count == 0 ? LocalizedText.Get("UI/ElfBook/Empty") : LocalizedText.Get("UI/ElfBook/NoneHere"));
    }

    public void SpringCardsToStart() => UIUtil.ScrollViewMoveToValueWithSpring(contentScrollView, 0, contentScrollView.ContentPivot.Y, 8);

    protected override void OnFrame() => ShowCardsInView();

    private float CardX(int index) =>
        contentScrollView.Panel.Softness.X
        + (oneCardWidth - contentScrollView.Panel.ClipSize.X) / 2
        + index * oneCardWidth
        + (index > 0 ? firstEmptyWidth : 0);

    private void ShowCardsInView()
    {
        var region = contentScrollView.Panel.ClipRegion;
        int leftmost = (int)MathF.Floor((region.X - region.Z / 2 - CardX(1)) / oneCardWidth + 1.5f);
        int first = Math.Clamp(leftmost, 0, Math.Max(cardCount - CardWidgets, 0));
        for (int index = first; index < Math.Min(first + CardWidgets, cardCount); index++)
        {
            int widget = index % CardWidgets;
            if (entryOfWidget[widget] == index)
                continue;
            entryOfWidget[widget] = index;
            while (items.Count <= widget)
                items.Add(UIPoolManager.Instance!.Spawn(CardTemplate, contentScrollView.Object)!.Get<ElvesBookItemView>()!);
            items[widget].Object.LocalPosition = new Vector3(CardX(index), 0, 0);
            items[widget].Object.SetActive(true);
            fillCard!(items[widget], index);
        }
    }
}
