namespace Zuvivi.Shop;

/// <summary>The scrolling row of cards of one shop tab. Its cards come from the UI pool.</summary>
public sealed class ShopShelf : Component
{
    [Authored, Names(ContentKind.Template)]
    private string cardTemplate { get; set; } = "";

    [Authored]
    private ScrollView view { get; set; } = null!;

    [Authored]
    public Grid Grid { get; private set; } = null!;

    public List<CommonShopCardItem> Cards { get; } = [];

    /// <summary>Shows one card for each row, reusing the cards it has.</summary>
    public void Fill<TRow, TCard>(IReadOnlyList<TRow> rows, Action<TCard, TRow> show)
        where TCard : CommonShopCardItem
    {
        KeepOnly(rows.Count);
        for (int i = 0; i < rows.Count; i++)
        {
            if (i == Cards.Count)
                Cards.Add(UIPoolManager.Instance!.Spawn(cardTemplate, Grid.Object)!.Get<TCard>()!);
            var card = (TCard)Cards[i];
            card.Object.PlaceInParent = i;
            card.SetActive(true);
            card.InitPanel();
            show(card, rows[i]);
        }
        ScrollToStart();
    }

    public void UpdateCards()
    {
        foreach (var card in Cards)
            card.UpdateInfo(false);
    }

    public void Clear() => KeepOnly(0);

    public void SetWidth(float width)
    {
        if (view.Panel.ClipSize.X == width)
            return;
        view.Panel.ClipSize = view.Panel.ClipSize with { X = width };
        ScrollToStart();
    }

    /// <summary>Lays the cards out; a row that fits stands in the middle.</summary>
    public void ScrollToStart()
    {
        Grid.Reposition();
        bool fits = Grid.Object.Children.Count(static card => card.Active) * Grid.CellWidth <= view.Panel.ClipSize.X;
        view.ContentPivot = new Vector2(fits ? 0.5f : 0, 0.5f);
        view.InvalidateBounds();
        view.ResetPosition();
    }

    private void KeepOnly(int count)
    {
        for (; Cards.Count > count; Cards.RemoveAt(Cards.Count - 1))
            UIPoolManager.Instance?.UnSpawn(cardTemplate, Cards[^1].Object);
    }
}
