/*
 * Swings its object about the Z axis on a sine of game time. Whether the wind object is active is
 * the only record of sailing: SetSailing switches it, and OnFrame reads it to widen or narrow the
 * swing.
 */
namespace Zuvivi.Events;

/// <summary>Rocks an event's ship: gently at rest, harder and with wind while it sails.</summary>
public sealed class EventShipLooks : Component
{
    private const float IdleDegrees = 1.5f;
    private const float SailingDegrees = 4.5f;
    private const float DegreesPerSecond = 3;
    private const float Speed = 2;

    private float degrees = IdleDegrees;

    [Authored]
    private SceneObject wind { get; set; } = null!;

    public bool IsSailing => wind.Active;

    public void SetSailing(bool isSailing) => wind.SetActive(isSailing);

    protected override void OnFrame()
    {
        float step = DegreesPerSecond * Session.Clock.FrameTime;
        // Going from 1.5 to 4.5 degrees at 3 per second takes one second.
        degrees = Math.Clamp(degrees + (IsSailing ? step : -step), IdleDegrees, SailingDegrees);
        Object.LocalAngles = new Vector3(0, 0, degrees * (float)Math.Sin(Session.Clock.GameTime * Speed));
    }
}
