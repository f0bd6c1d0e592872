namespace Zuvivi.Social;

/// <summary>Maps points of a grid into the world.</summary>
public sealed record QVIsometric(float A, float B, float C, float D)
{
    public float AD_minus_BC => A * D - B * C;

    public Vector2 GetPosition2D(Vector2 point) => new(A * point.X + B * point.Y, C * point.X + D * point.Y);

    /// <summary>The height is also the depth.</summary>
    public Vector3 GetPosition3D(Vector2 point) => new(GetPosition2D(point), GetPosition2D(point).Y);

    public override string ToString() => FormattableString.Invariant($"(A: {A}, B: {B}, C: {C}, D: {D})");
}
