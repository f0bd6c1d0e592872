/*
 * Makes an object bob by handing a Bounce the object's starting height and the jump height on each
 * frame.
 */
namespace Zuvivi.Worlds;

/// <summary>A highlight that goes up and down.</summary>
public sealed class HighLightJump : Component
{
    private Bounce bounce;
    private Vector3 defaultPosition;

    [Authored]
    public float jumpHight { get; set; } = 0.22f;

    [Authored]
    public float jumpSpeed { get; set; } = 0.2f;

    protected override void OnStarted()
    {
        defaultPosition = Position;
        bounce = new Bounce(jumpSpeed, Object.LocalScale);
        // Begin comes before the first Move, which OnFrame calls from then on.
        bounce.Begin(Object);
    }

    protected override void OnFrame() => bounce.Move(Object, defaultPosition.Y, jumpHight);
}
