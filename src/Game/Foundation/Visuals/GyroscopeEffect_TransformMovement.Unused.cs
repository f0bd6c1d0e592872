namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GyroscopeEffect_TransformMovement
{
    /// <summary>How the device is held, in degrees from 0 up to 360.</summary>
    public static Vector3 GyroAngles => Angles.ToDegrees(Gyroscope.Current.Attitude);
}
