namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class MapElementsManager
{
    public string DailyQuestTemplateName => dailyQuestTemplateName.Length > 0 ? dailyQuestTemplateName : "Zevi_Ship";

    public SceneObject? UI_MapleLeaf => MapElementsData.MapleTree;

    public SceneObject? LoadDailyChestTemplate() =>
        (DailyChestTemplate ??= Resources.Load<SceneObject>(MapElementsData.DailyChestTemplate))?.Copy();

    public DrawnObject? LoadFlyingADTemplate()
    {
        FlyingADTemplate ??= Resources.Load<SceneObject>(MapElementsData.FlyingADTemplate);
        if (FlyingADTemplate is not null)
            return FlyingADTemplate.Copy().GetBelow<DrawnObject>();
        Session.Log.Info($"The flying advert has no template \"{MapElementsData.FlyingADTemplate}\".");
        return DrawnObject.Create("Fly_AD_Root");
    }
}
