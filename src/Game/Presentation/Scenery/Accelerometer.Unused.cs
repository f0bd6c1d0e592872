namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class Accelerometer
{
    public Vector3 RestDelta => Current - RestPoint;
}
