/*
 * Once SetTarget has been called, each frame turns the object about Z and swings its offset from
 * the target by the same angle, while drawing it closer. The motion goes on after arrival, and dis
 * holds the flat distance for IsArrive.
 */
namespace Zuvivi.Worlds;

/// <summary>Spirals into a point.</summary>
public sealed partial class Component_RotationCircle : Component
{
    private const float Arrival = 0.25f;

    private Vector3 Target;
    private bool isActive;
    private float rotationSpeed;
    private float moveTime;
    private float dis = 100;

    public void SetTarget(Vector3 target) => (Target, moveTime, rotationSpeed, isActive) = (target, 0.02f, 180, true);

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(rotationSpeed * Session.Clock.FrameTime));
        Object.Rotation = turn * Object.Rotation;
        // The pull is a share per frame: from 10 away, one frame leaves 9.8.
        Position = Vector3.Lerp(Target + Vector3.Transform(Position - Target, turn), Target, moveTime);
        dis = Vector2.Distance(Globals.Vec2(Position), Globals.Vec2(Target));
    }
}
