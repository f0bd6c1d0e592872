namespace Zuvivi.Events;

/// <summary>One level of the Halloween ladder: its reward, and the bar that fills towards it.</summary>
public sealed class UI_HalloweenProgressRewardItem : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private SceneObject leftFlag { get; set; } = null!;

    [Authored]
    private SceneObject flagOrangeBg { get; set; } = null!;

    [Authored]
    private Label flagOrangeLabel { get; set; } = null!;

    [Authored]
    private SceneObject flagPuppleBg { get; set; } = null!;

    [Authored]
    private Label flagPuppleLabel { get; set; } = null!;

    public void SetInfo(int level, GiftReward reward, bool isCollected, float fill)
    {
        leftFlag.SetActive(level == 1);
        if (reward.name is { Length: > 0 } name)
            cell.Show(name, reward.num > 1 ? reward.num : 0, isCollected ? KitCellState.Claimed : KitCellState.Locked);
        slider.Show(fill, "");
        flagOrangeBg.SetActive(fill > 0);
        flagOrangeLabel.Object.SetActive(fill > 0);
        flagPuppleBg.SetActive(fill <= 0);
        flagPuppleLabel.Object.SetActive(fill <= 0);
        flagOrangeLabel.Text = flagPuppleLabel.Text = level.ToThousandthString();
    }
}
