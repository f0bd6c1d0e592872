namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_RotationCircle
{
    public bool IsArrive => dis < Arrival;
}
