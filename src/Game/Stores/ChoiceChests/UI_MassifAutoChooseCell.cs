namespace Zuvivi.Stores;

/// <summary>A reward of a choice chest, or the empty place of a pick.</summary>
public sealed class UI_MassifAutoChooseCell : Component
{
    private Action? emptyClick;

    [Names(ContentKind.Mixed)]
    private string? item;

    [Authored]
    private PackContents contents { get; set; } = null!;

    [Authored]
    private KitCell card { get; set; } = null!;

    [Authored]
    private SceneObject empty { get; set; } = null!;

    [Authored]
    private SceneObject selectionMark { get; set; } = null!;

    [Authored]
    private SceneObject infoButton { get; set; } = null!;

    /// <summary>Fills a row of cells with the picks made so far.</summary>
    public static void ShowPicks(SceneObject row, Action? emptyClick)
    {
        var picks = MassifAutoChooseManager.Instance.currentSelectItems;
        for (int i = 0; i < row.Children.Count; i++)
        {
            var cell = row.Children[i].Get<UI_MassifAutoChooseCell>()!;
            cell.emptyClick = emptyClick;
            cell.SetInfo(i < picks.Count ? picks[i].name : null, i < picks.Count ? picks[i].num : 0);
        }
    }

    /// <param name="name">Null or empty gives the empty look.</param>
    /// <param name="click">Without it, a click on the card opens the item's info.</param>
    public void SetInfo(string? name, int count, Action? click = null)
    {
        item = name;
        bool isEmpty = string.IsNullOrEmpty(name);
        contents.Show(isEmpty ? [] : [new GiftReward { name = name, num = count }]);
        card.SetClick(click);
        empty.SetActive(isEmpty);
        infoButton.SetActive(click is not null);
        SetSelected(false);
    }

    public void SetSelected(bool isSelected) => selectionMark.SetActive(isSelected);

    [Authored]
    public void ClickEmpty() => emptyClick?.Invoke();

    [Authored]
    public void ClickInfo() => UIUtil.ShowDrawnObjectInfoWindow(item);
}
