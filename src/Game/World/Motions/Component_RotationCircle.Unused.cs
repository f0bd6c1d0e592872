namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_RotationCircle
{
    public bool IsArrive => dis < Arrival;
}
