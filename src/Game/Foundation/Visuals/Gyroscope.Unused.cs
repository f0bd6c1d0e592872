namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class Gyroscope
{
    public Quaternion Attitude { get; set; } = Quaternion.Identity;
}
