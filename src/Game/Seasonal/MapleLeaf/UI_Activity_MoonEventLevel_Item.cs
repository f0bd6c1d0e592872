namespace Zuvivi.Seasonal;

/// <summary>A line of an activity's reward list: the item, its count and level, and where it goes.</summary>
public sealed class UI_Activity_MoonEventLevel_Item : UIBase
{
    private const string Gems = "Premium_Currency_Root";

    [Authored]
    private KitIcon drawnObjectIcon { get; set; } = null!;

    [Authored]
    private Label countLabel { get; set; } = null!;

    [Authored]
    private Label LevelLabel { get; set; } = null!;

    [Authored(Optional = true)]
    private Label? nameLabel { get; set; }

    [Authored(Optional = true)]
    private Label? targetLabel { get; set; }

    public void SetItemInfo(
        string templateNameIcon,
        int count,
        string level,
        string name,
        bool canShowTarget,
        BundleItem.RewardTargetType target
    )
    {
        if (templateNameIcon.Length > 0)
            drawnObjectIcon.ShowReward(templateNameIcon);
        else
            drawnObjectIcon.Clear();
        countLabel.Text = count > 1 ? NumberText.Of($"x{count}") : "";
        LevelLabel.Text = level;
        nameLabel?.Text = drawnObjectIcon.Item?.GetTemplateName == Gems ? Consts.GetGemsShowName : name;
        targetLabel?.Object.SetActive(canShowTarget);
        targetLabel?.Text =
            target == BundleItem.RewardTargetType.Event
                ? LocalizedText.Get("Script/Event/GotoEventLevel")
                : LocalizedText.Get("Script/Event/GotoGarden");
    }

    [Authored]
    public void ClickIconBtn()
    {
        if (drawnObjectIcon.Item?.Definition is not { } item)
            return;
        if (item.TemplateName != Gems)
        {
            UIUtil.ShowDrawnObjectInfoWindow(item);
            return;
        }
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_DrawnObjectInfo(
                item.Name,
                Gems,
                LocalizedText.Get("Script/Diamond Description"),
                UIBtnType.Green,
                LocalizedText.Button_Okay,
                true
            ),
            UILayer.PopupNear,
            ShowUIType.RefreshSame
        );
    }
}
