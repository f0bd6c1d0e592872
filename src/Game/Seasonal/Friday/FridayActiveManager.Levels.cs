namespace Zuvivi.Seasonal;

public sealed partial class FridayActiveManager
{
    [Pending] public void AddStartNum(int stars) { }
    [Pending] public void ShowProgressInChooseLevel(UIPanel_ChooseLevel panel) { }

    /// <summary>Its button on the level map while the activity is open and running; new stars fly there too.</summary>
    [Pending] public SceneObject? GetStarTargetInChooseLevel() => null;
}
