namespace Zuvivi.Ads;

// The game itself doesn't call these.
public sealed partial class Component_EnergyAdVideo
{
    public Vector3 defaultPos { get; } = new(0, -89, 0);

    public void ShowEnergyAdBtn() { }

    public void HideEnergyAdBtn() { }

    /// <summary>The middle between the button's first and fourth corners, in the world.</summary>
    public Vector3 GetUpCenterPos() => energyBtn.Object.PointToWorld(new Vector3(energyBtn.Area.Center.X, energyBtn.Area.Y, 0));
}
