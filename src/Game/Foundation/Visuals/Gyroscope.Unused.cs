namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Gyroscope
{
    public Quaternion Attitude { get; set; } = Quaternion.Identity;
}
