namespace Zuvivi.Hud;

// What waits for features that aren't built yet.
public sealed partial class UIPanel_MainPanel
{
    /// <summary>A tap opens nothing until its panel has a template. Delete this once content/pending lists none of the HUD's panels.</summary>
    [Pending]
    public static bool IsPanelBuilt(string name) => Resources.Has<SceneObject>(name);
}
