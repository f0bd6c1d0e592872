/*
 * Shows a header and an explanation in a panel that closes when its background is clicked.
 */
namespace Zuvivi.Collections;

/// <summary>An elf explains the tasks of the collection book.</summary>
public sealed class UIPanel_DiscoveryTaskTip : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "Discovery/UIPanel_DiscoveryTaskTip";

    [Authored]
    private Label header { get; set; } = null!;

    [Authored]
    private Label body { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        // Both texts are looked up at each showing, not once in InitPanel, so they aren't kept
        // from an earlier opening.
        header.Text = LocalizedText.Get("Script/AtlasIntegral_3");
        body.Text = LocalizedText.Get("Script/AtlasIntegral_4");
    }
}
