namespace Zuvivi.Worlds;

/// <summary>A fog area: its pieces, its label with the goal, and its opening.</summary>
public sealed partial class Component_FogArea : Component
{
    [Authored] public SceneObject? InfoIcon;
    [Authored] public SceneObject? ExclamationIcon;
    public DrawnObject? m_drawnObject;
    public Goal? m_fogGoal;
    public FogGroupID m_fogGroup;
    public readonly List<DrawnObject> Fog = [];
    public bool isKeyedFog;
    public bool isLeafActivityFog;
    public bool isInUnFogAction;
    public bool isUnLock;

    public bool IsInUnFogAction => isInUnFogAction;

    [Pending] public bool IsFogAreaVisibility => false;
    [Pending] public void SetVisibilityBasedOnNeighbors() { }
    [Pending] public void EnableFogAreaVisibility() { }
    [Pending] public void DisableFogAreaVisibility() { }
    [Pending] public void KillProgressMeter() { }
    [Pending] public void UpdateCountText() { }
    [Pending] public void UpdateIconAndTextColor() { }
    [Pending] public string GetIndicatorTextAppend(bool isPremium) => "";
    [Pending] public void GoalComplete() { }
    [Pending] public bool IsPremium(int premiumIndex) => false;
    [Pending] public bool IsAnyPremiumType() => false;
    [Pending] public void HightScaleState() { }
    [Pending] public void CancelHightScale() { }
    [Pending] public void Tapped() { }
    [Pending] public void Unfog() { }
    [Pending] public void UpdateLeafFogArea(int totalLeafPoints) { }
}
