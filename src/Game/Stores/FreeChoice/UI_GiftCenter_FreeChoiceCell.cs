namespace Zuvivi.Stores;

/// <summary>A reward of the free-choice store with its info button, or an empty place with a plus sign.</summary>
public sealed class UI_GiftCenter_FreeChoiceCell : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SceneObject plus { get; set; } = null!;

    [Authored]
    private SceneObject infoBtn { get; set; } = null!;

    [Authored]
    private SceneObject selectedMark { get; set; } = null!;

    /// <summary>Fills the cells under a grid with a choice and its empty places, and hides the others.</summary>
    public static void ShowChoice(Grid grid, List<GiftReward> chosen, int places, Action<GiftReward> tap)
    {
        foreach (var (place, child) in grid.Object.Children.Index())
        {
            var reward = chosen.ElementAtOrDefault(place);
            child.SetActive(place < places);
            if (place < places)
                child.Get<UI_GiftCenter_FreeChoiceCell>()!.SetInfo(reward, isSelected: false, () => tap(reward));
        }
        grid.Reposition();
    }

    /// <param name="reward">Without a name for an empty place.</param>
    public void SetInfo(GiftReward reward, bool isSelected, Action tap)
    {
        if (reward.name is null)
            cell.Icon.Clear();
        else
            cell.Icon.ShowReward(reward.name);
        cell.SetAmount(reward.name is null ? "" : NumberText.Of($"x{reward.num}"));
        cell.SetClick(tap);
        plus.SetActive(reward.name is null);
        infoBtn.SetActive(reward.name is not null);
        selectedMark.SetActive(isSelected);
    }

    [Authored]
    public void ClickInfo()
    {
        if (cell.Icon.Item?.Definition is { } item)
            UIUtil.ShowDrawnObjectInfoWindow(item);
    }
}
