namespace Zuvivi.Ads;

/// <summary>The older energy ad button, which stays hidden.</summary>
public sealed partial class Component_EnergyAdVideo : Component
{
    public bool isOpen => false;

    [Authored]
    public Widget energyBtn { get; set; } = null!;

    protected override void OnCreated()
    {
        energyBtn.Object.LocalScale = Vector3.Zero;
        energyBtn.Object.SetActive(false);
    }
}
