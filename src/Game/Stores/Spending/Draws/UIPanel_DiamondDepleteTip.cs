namespace Zuvivi.Stores;

/// <summary>The rules of the gem spending activity.</summary>
public sealed class UIPanel_DiamondDepleteTip : PopupUIBase
{
    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label content1 { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        if (DiamondDepleteManager.Instance.cfgData is not { } config)
        {
            ClickCloseBtnEvent();
            return;
        }
        title.Text = LocalizedText.Get("Script/MondayActivities_4");
        content1.Text = string.Join(
            "\n\n",
            string.Format(
                LocalizedText.Get("Script/Activity_Gems_Consumption_6"),
                config.useDiamondNum.ToThousandthString(),
                config.getScoreNum.ToThousandthString()
            ),
            LocalizedText.Get("Script/Activity_Gems_Consumption_7"),
            LocalizedText.Get("Script/Activity_Gems_Consumption_8"),
            LocalizedText.Get("Script/Activity_Gems_Consumption_9")
        );
    }
}
