namespace Zuvivi.Seasonal;

/// <summary>Base of the two panels about the season land. Between seasons they show the last one.</summary>
public abstract class MapleLeafLandPanel : MapleLeafPanel
{
    [Authored]
    public KitIcon[] TargetIcons { get; set; } = [];

    [Authored]
    public SceneObject defaultObj { get; set; } = null!;

    protected static LeafActivityType Season =>
        LeafActivityManager.GetCurActivityType() is not LeafActivityType.NONE and var current
            ? current
            : LeafActivityManager.GetLastActivityType();

    protected abstract string Title { get; }

    public override void OnRefresh()
    {
        var season = Season;
        Dress(season, Title);
        var smallest = season == LeafActivityType.NONE ? null : SeasonItems.Buildings(season).FirstOrDefault();
        defaultObj.SetActive(smallest is null);
        foreach (var icon in TargetIcons)
        {
            if (smallest is null)
                icon.Clear();
            else
                icon.ShowReward(smallest.TemplateName);
        }
    }

    [Authored]
    public void Event_MainDrawnObjClicked() => ShowInfo_Item(TargetIcons[0]);
}
