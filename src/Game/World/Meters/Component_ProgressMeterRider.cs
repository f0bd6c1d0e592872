namespace Zuvivi.Worlds;

/// <summary>Two more labels on a bar, for whoever uses it.</summary>
public sealed class Component_ProgressMeterRider : Component
{
    [Authored]
    public Label? OptionalLabel_1;

    [Authored]
    public Label? OptionalLabel_2;
}
