/*
 * Shows a dialog with the count that Component_LevelLootWorldButton holds. Show opens the panel,
 * and OnRefresh reads the count anew each time it runs.
 */
namespace Zuvivi.Hud;

/// <summary>Tells how many items wait to be brought home.</summary>
public sealed class Component_Modal_LevelLootInfo : PopupUIBase
{
    [Authored]
    private Label m_labelCount { get; set; } = null!;

    [Authored]
    private Label m_labelBody { get; set; } = null!;

    public static void Show() => UIManager.Instance!.OpenUIPanel("UIPanel_LevelLootInfo", UILayer.Popup);

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Normal);
        // A tap on the background closes the dialog.
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh()
    {
        m_labelCount.Text = Component_LevelLootWorldButton.CurrentLevelRewardCount.ToThousandthString();
        // Takes the number from the label, so the label has to be set first.
        m_labelBody.Text = LocalizedText.Dialog_LevelLootInfo_Body.Replace("{0}", m_labelCount.Text, StringComparison.Ordinal);
    }
}
