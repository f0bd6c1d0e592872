namespace Zuvivi.Stores;

/// <summary>What both panels of the star fund have: a scenery for the fund level, a text and a card for each row.</summary>
public abstract class StarFundPanelBase : PopupUIBase
{
    private readonly List<SceneObject> cards = [];

    protected static StarFundManager Fund => StarFundManager.Instance;

    [Authored]
    protected Label title { get; set; } = null!;

    [Authored]
    protected Label midText { get; set; } = null!;

    [Authored]
    protected Grid grid { get; set; } = null!;

    [Authored]
    private SceneObject backGround { get; set; } = null!;

    [Authored]
    private SceneObject backGround2 { get; set; } = null!;

    [Authored]
    private SceneObject backGround3 { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
    }

    protected void ShowHeader()
    {
        title.Text = LocalizedText.Get("Script/StarFund");
        backGround.SetActive(Fund.FundLevel == 0);
        backGround2.SetActive(Fund.FundLevel == 1);
        backGround3.SetActive(Fund.FundLevel > 1);
    }

    protected void ShowRows<T>([Names(ContentKind.Template)] string template, Action<T, StarFundConfigData> fill)
        where T : Component
    {
        var rows = Fund.CurrentConfigList;
        while (cards.Count < rows.Count)
        {
            cards.Add(UIPoolManager.Instance!.Spawn(template, grid.Object)!);
            cards[^1].PlaceInParent = int.MaxValue;
        }
        foreach (var (i, card) in cards.Index())
        {
            card.SetActive(i < rows.Count);
            if (i < rows.Count)
                fill(card.Get<T>()!, rows[i]);
        }
        grid.Reposition();
    }
}
