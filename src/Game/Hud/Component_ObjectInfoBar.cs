namespace Zuvivi.Hud;

/// <summary>The bar that tells about the selected item.</summary>
[Pending]
public sealed partial class Component_ObjectInfoBar : Component
{
    /// <summary>Draws the bar anew for the item that it shows.</summary>
    public static void ForceUpdataCurrent_ShowInfo()
    {
    }

    [Pending] public static void ShowFor(DrawnObject item) { }
    [Pending] public static void ObjectDeselected(DrawnObject item) { }
    [Pending] public static void UpdateActionButtonState() { }
}
