namespace Zuvivi.Seasonal;

/// <summary>Offers to sell a building of another season for its leaf ball.</summary>
public sealed class Component_LeafSellTip : Component
{
    private DrawnObject? leafBuild;

    [Authored]
    private Label leafPointTxt { get; set; } = null!;

    public static Component_LeafSellTip? CreateLeafBuildSellTip(DrawnObject building)
    {
        var tip = Globals.CreateFromTemplate("MapleLeaf_ActivitySell_Popup", Board.InWorldUIRoot)?.Get<Component_LeafSellTip>();
        tip?.Init(building);
        return tip;
    }

    public void Init(DrawnObject building)
    {
        leafBuild = building;
        Object.LocalScale = Component_LeafBuildingTip.LeafBuildingTipScale;
        UpdatePosition();
        if (MatchObjectDefinition.GetDefinition(building.Definition?.LeafActivityBuildCreateObjName ?? "") is { } ball)
            leafPointTxt.Text = ball.LeafActivityObjPoint.ToThousandthString();
    }

    public void Show()
    {
        if (!leafBuild.Exists())
            return;
        UpdatePosition();
        var mover = MasterObjectMover.Instance;
        mover.curShowingLeafSellTip.OrNone()?.Hide();
        mover.curShowingLeafSellTip = this;
        Object.SetActive(true);
    }

    public void Hide()
    {
        if (MasterObjectMover.Instance.curShowingLeafSellTip == this)
            MasterObjectMover.Instance.curShowingLeafSellTip = null;
        Object.SetActive(false);
    }

    public void UpdatePosition()
    {
        if (leafBuild.Exists())
            Object.Position = Component_LeafBuildingTip.PlaceOf(leafBuild);
    }

    public void Detach()
    {
        leafBuild = null;
        Object.Destroy();
    }

    /// <summary>The building goes and its ball comes in one save.</summary>
    [Authored]
    public void OnSellLeafBuild()
    {
        if (leafBuild.OrNone() is not { Definition: { } definition, IsTaken: false } building)
            return;
        var place = new Vector3(building.Position2D, 0);
        Detach();
        building.DestroyDrawnObject(DeathReasonID.Sold);
        DrawnObject.CreateLeafPointObj(definition.LeafActivityBuildCreateObjName, place, ScoreActivityType.Sell);
        Game.SaveCampData();
    }
}
