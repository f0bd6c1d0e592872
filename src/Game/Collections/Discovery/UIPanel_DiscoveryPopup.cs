/*
 * Spreads the source columns of one table row over the section cells already in the panel. Open
 * gets the panel from the UI manager and passes the row to SetInfo, which fills the cells and
 * stacks them downwards.
 */
namespace Zuvivi.Collections;

/// <summary>Tells where the items of a chain come from, in one section for each way.</summary>
public sealed class UIPanel_DiscoveryPopup : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "Discovery/UIPanel_DiscoveryPopup";

    private const float FirstSectionY = 260;

    [Authored]
    private Label header { get; set; } = null!;

    [Authored]
    private ScrollView uiScrollView { get; set; } = null!;

    /// <summary>
    /// Inactive cells must be included, because a section with nothing to show switches itself off
    /// and would be missed at the next filling.
    /// </summary>
    private IEnumerable<UI_DiscoveryPopup_Cell> bodyEnumContainer =>
        uiScrollView.Object.GetAllBelow<UI_DiscoveryPopup_Cell>(includeInactive: true);

    /// <summary>
    /// Nothing is filled when there is no UI manager or it returns no panel of this type.
    /// </summary>
    public static void Open(UIPanel_DiscoveryPopupData row) =>
        (UIManager.Instance?.OpenUIPanel(Panel, UILayer.PopupFront, hideOpenUI: false) as UIPanel_DiscoveryPopup)?.SetInfo(
            LocalizedText.Get("Script/Discovery_Tittle_Source"),
            row
        );

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void SetInfo(string title, UIPanel_DiscoveryPopupData row)
    {
        header.Text = title;
        UI_DiscoveryPopup_CellData[] sections =
        [
            new(LocalizedText.Get("Script/Discovery_Harvest"), row.harvestChildName, "", ClickCloseBtnEvent),
            new(LocalizedText.Get("Script/Discovery_Tap"), row.tapChildName, "", ClickCloseBtnEvent),
            new(LocalizedText.Get("Script/Discovery_Combos"), row.combosChildName, "", ClickCloseBtnEvent),
            new(LocalizedText.Get("Script/Discovery_Nearby"), row.nearbyChildName, "", ClickCloseBtnEvent),
            new(LocalizedText.Get("Script/Discovery_Other"), row.otherChildName, row.specialTip, ClickCloseBtnEvent),
        ];
        float y = FirstSectionY;
        // Cells and sections pair up by position, and the shorter of the two sets the end.
        foreach (var (cell, section) in bodyEnumContainer.Zip(sections))
        {
            cell.SetInfo(section);
            cell.Object.LocalPosition = new Vector3(0, y, 0);
            // The height is valid only after SetInfo. A first section 300 high puts the next at
            // 260 - 300 = -40, and one of height 0 leaves no gap.
            y -= cell.GetCellHeight();
        }
    }

    public override void OnShowBegin() => uiScrollView.ResetPosition();
}
