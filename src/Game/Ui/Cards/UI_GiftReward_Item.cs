namespace Zuvivi.Ui;

/// <summary>A cell of the rewards panel. It hides itself when no item can show its reward.</summary>
public sealed class UI_GiftReward_Item : UIBase
{
    [Authored]
    private KitIcon drawnObjectContainer { get; set; } = null!;

    [Authored]
    private Label countLabel { get; set; } = null!;

    public void SetRewardItem(string? name, int count)
    {
        string? item = UIUtil.GetGiftRewardShowTemplateName(name);
        Object.SetActive(!string.IsNullOrEmpty(item) && MatchObjectDefinition.GetDefinition(item) is not null);
        if (!Object.Active)
            return;
        drawnObjectContainer.ShowReward(item!);
        countLabel.Text = UIUtil.GetGiftRewardShowCount(new GiftReward { name = name, num = count });
    }
}
