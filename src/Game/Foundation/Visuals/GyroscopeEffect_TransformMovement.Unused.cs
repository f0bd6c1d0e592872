namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class GyroscopeEffect_TransformMovement
{
    /// <summary>How the device is held, in degrees from 0 up to 360.</summary>
    public static Vector3 GyroAngles => Angles.ToDegrees(Gyroscope.Current.Attitude);
}
