/*
 * Swings the object along direction on a sine wave around startPos while active is set. Each frame
 * computes the position afresh from startPos, so no error adds up, but moves made elsewhere are
 * overwritten; SetStartPos shifts the centre.
 */
namespace Zuvivi.Worlds;

/// <summary>Floats gently up and down.</summary>
public sealed class Floating : Component
{
    private float currentAngle;
    private Vector3 startPos;

    [Authored]
    public float Length { get; set; } = 0.05f;

    /// <summary>Radians a second.</summary>
    [Authored]
    public float speed { get; set; } = 1;

    [Authored]
    public Vector3 direction { get; set; } = Vector3.UnitY;

    [Authored]
    public bool active { get; set; }

    public void SetStartPos(Vector3 position) => (startPos, active) = (position, true);

    protected override void OnCreated()
    {
        startPos = Position;
        // A unit vector leaves the reach to Length alone. One too short to normalise becomes zero,
        // and the object then stays at startPos.
        direction = direction.Length() is var length && length >= 1e-5f ? direction / length : Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (!active)
            return;
        currentAngle = (currentAngle + Session.Clock.FrameTime * speed) % MathF.Tau;
        Position = startPos + direction * (MathF.Sin(currentAngle) * Length);
    }
}
