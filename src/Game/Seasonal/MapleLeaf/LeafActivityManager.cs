namespace Zuvivi.Seasonal;

/// <summary>The maple-leaf activity and its seasons.</summary>
[Pending]
public sealed partial class LeafActivityManager : SingletonClass<LeafActivityManager>
{
    [Pending] public void RequestConfig() { }
    [Pending] public void CheckButton() { }

    public LeafActivityType CurActivityType => LeafActivityType.NONE;

    public bool CheckActivityOpened() => false;

    [Pending] public void LoadLocalConfigData() { }

    [Pending] public bool IsFinishAllFogMap() => true;
    [Pending] public void ScoreUpdateOneDay(ScoreActivityType type, int points) { }
    [Pending] public void UpdateActivityType() { }
}
