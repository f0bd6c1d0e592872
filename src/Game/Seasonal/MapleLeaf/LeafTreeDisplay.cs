namespace Zuvivi.Seasonal;

/// <summary>What floats over the season tree: its gift to collect, or the time until the next.</summary>
public sealed class LeafTreeDisplay : Component
{
    private int shownMinutes = -1;

    [Authored]
    private SceneObject RewardPanel_Claim { get; set; } = null!;

    [Authored]
    private SceneObject timeObj { get; set; } = null!;

    [Authored]
    private Label RewardPanel_Time { get; set; } = null!;

    public void Show(bool isReady, TimeSpan time)
    {
        RewardPanel_Claim.SetActive(isReady);
        timeObj.SetActive(!isReady);
        if (isReady || time.TotalHours >= 1 && (int)time.TotalMinutes == shownMinutes)
            return;
        shownMinutes = (int)time.TotalMinutes;
        RewardPanel_Time.Text = UIUtil.GetFormatTime(time.TotalHours >= 1 ? TimeSpan.FromMinutes(shownMinutes) : time).SpaceUnits();
    }

    [Authored]
    public void Claim() => LeafTreeKeeper.Instance?.Event_RewardClick();
}
