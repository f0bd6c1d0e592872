namespace Zuvivi.Hud;

/// <summary>Stacks the pages of the level map, and keeps only those built that are near the visible part.</summary>
public sealed class UIWrapContent_ChooseLevelPage : Component
{
    private const float BuildDistance = 3000;

    private readonly List<PageEntry> itemArray = [];
    private ScrollView? mScroll;
    private Action<ChooseLevelPageContainer, int> onRefreshItem = null!;
    private float end;

    public void Init(ScrollView scrollView, IEnumerable<LevelPageData> pages, Action<ChooseLevelPageContainer, int> refresh)
    {
        Clear();
        (mScroll, onRefreshItem, end) = (scrollView, refresh, 0);
        foreach (var page in pages)
        {
            itemArray.Add(new PageEntry(page.TemplatePath, end + page.PageSize / 2f + page.PageOffset));
            end += page.PageSize + page.PageOffset;
        }
        scrollView.Panel.ClipMoved = _ => WrapContent();
    }

    /// <summary>Returns all pages to the pool.</summary>
    public void Clear()
    {
        itemArray.ForEach(Release);
        itemArray.Clear();
    }

    /// <summary>Scrolls so that a button stands <paramref name="belowMiddle"/> under the middle of the screen, and returns it.</summary>
    public ChooseLevelPageItem? SetCurrentItemPositionY(int pageIndex, int buttonIndex, float belowMiddle)
    {
        if (pageIndex >= itemArray.Count)
        {
            Session.Log.Error("超出索引范围");
            return null;
        }
        var button = Build(pageIndex)?.ItemArray.ElementAtOrDefault(buttonIndex);
        SetScrollViewPosition(itemArray[pageIndex].Y + (button?.LocalPosition.Y ?? 0) + belowMiddle - mScroll!.Panel.ClipSize.Y / 2);
        return button;
    }

    /// <summary>Builds the pages for the present scroll position, moved back within the content if need be.</summary>
    public void KeepScrollPosition()
    {
        if (itemArray.Count > 0)
            SetScrollViewPosition(-mScroll!.LocalPosition.Y);
    }

    private void SetScrollViewPosition(float y)
    {
        y = Math.Max(Math.Min(y, end - mScroll!.Panel.ClipSize.Y), 0);
        mScroll.Object.LocalPosition = new Vector3(0, -y, 0);
        mScroll.Panel.ClipOffset = new Vector2(0, y);
        WrapContent();
    }

    private void WrapContent()
    {
        if (itemArray.Count == 0)
            return;
        var panel = mScroll!.Panel;
        // The map doesn't give way at its ends: there is nothing beyond them.
        if (panel.ClipOffset.Y < 0 || panel.ClipOffset.Y > Math.Max(end - panel.ClipSize.Y, 0))
        {
            SetScrollViewPosition(panel.ClipOffset.Y);
            return;
        }
        for (int i = 0; i < itemArray.Count; i++)
            if (Math.Abs(itemArray[i].Y - panel.ClipRegion.Y) <= BuildDistance)
                Build(i);
            else
                Release(itemArray[i]);
    }

    private ChooseLevelPageContainer? Build(int index)
    {
        var entry = itemArray[index];
        if (entry.Page is not null || UIPoolManager.Instance!.Spawn(entry.PathKey, Object)?.Get<ChooseLevelPageContainer>() is not { } page)
            return entry.Page;
        entry.Page = page;
        page.Object.LocalPosition = new Vector3(0, entry.Y, 0);
        // A page is drawn over the one below it.
        page.Object.PlaceInParent = itemArray.Take(index).Count(static below => below.Page is not null);
        onRefreshItem(page, index);
        mScroll!.InvalidateBounds();
        return page;
    }

    private static void Release(PageEntry entry)
    {
        if (entry.Page.Exists())
            UIPoolManager.Instance!.UnSpawn(entry.PathKey, entry.Page.Object);
        entry.Page = null;
    }

    private sealed record PageEntry(string PathKey, float Y)
    {
        [SharesLife]
        public ChooseLevelPageContainer? Page { get; set; }
    }
}
