namespace Zuvivi.Presentation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Accelerometer
{
    public Vector3 RestDelta => Current - RestPoint;
}
