namespace Zuvivi.Engine;

/// <summary>Euler angles: degrees about x, y and z, counter-clockwise, applied z first, then x, then y.</summary>
public static class Angles
{
    private const float Radian = MathF.PI / 180;

    public static Quaternion FromDegrees(Vector3 degrees)
    {
        if (degrees.X == 0 && degrees.Y == 0)
            return degrees.Z == 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * Radian);
        return Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees.Y * Radian)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, degrees.X * Radian)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * Radian);
    }

    /// <summary>Degrees from 0 up to 360 for each axis.</summary>
    public static Vector3 ToDegrees(Quaternion q)
    {
        float sin = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        Vector3 radians;
        if (MathF.Abs(sin) > 0.99999f)
            radians = new Vector3(MathF.CopySign(MathF.PI / 2, sin), 2 * MathF.Atan2(q.Y, q.W), 0);
        else
            radians = new Vector3(
                MathF.Asin(sin),
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))
            );
        return new Vector3(Turn(radians.X / Radian), Turn(radians.Y / Radian), Turn(radians.Z / Radian));
    }

    /// <summary>The same direction as an angle from 0 up to 360.</summary>
    public static float Turn(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        return degrees is >= 360 or < 0.0001f and > -0.0001f ? 0 : degrees;
    }

    /// <summary>The same turn by the short way: from -180 up to 180.</summary>
    public static float ShortWay(float degrees)
    {
        degrees = Turn(degrees);
        return degrees > 180 ? degrees - 360 : degrees;
    }
}
