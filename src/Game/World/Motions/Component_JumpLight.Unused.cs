/*
 * Moves a light up and down through a circle and fits its width to the circle at each height.
 * OnStarted puts it on the parent's collider, if there is one, before taking that place as the
 * middle of the bounce. OnFrame sets the width for the current height first and lets Bounce move
 * the light afterwards.
 */
namespace Zuvivi.Worlds;

/// <summary>The light under something that bounces: as wide as its circle is at that height.</summary>
public sealed class Component_JumpLight : Component
{
    private Bounce bounce;
    private Vector3 defaultPosition;
    private Collider? collider;
    private SpriteWidget? sprite;

    [Authored]
    public float jumpHight { get; set; } = 0.22f;

    [Authored]
    public float jumpSpeed { get; set; } = 0.2f;

    private static float RootScale => InLevel_UIEventHandler.UIRootTF.OrNone()?.WorldScale.X ?? GuiManager.k_UIRootScale.X;

    protected override void OnStarted()
    {
        collider = Object.Parent?.Get<Collider>();
        sprite = Get<SpriteWidget>();
        if (collider is not null)
            Position = collider.Position;
        defaultPosition = Position;
        bounce = new Bounce(jumpSpeed, Object.LocalScale);
        bounce.Begin(Object);
    }

    protected override void OnFrame()
    {
        if (collider.OrNone() is { } circle && sprite.OrNone() is { } light)
        {
            float radius = circle.Radius * RootScale;
            float dy = Position.Y - defaultPosition.Y;
            light.Enabled = radius > MathF.Abs(dy);
            // Half the width follows from Pythagoras: a radius of 5 and a height of 3 give 4, so
            // the width is 8 before RootScale is divided out again. The check above keeps the
            // root's argument positive.
            if (light.Enabled)
                light.Size = light.Size with { X = 2 * MathF.Sqrt(radius * radius - dy * dy) / RootScale };
        }
        bounce.Move(Object, defaultPosition.Y, jumpHight);
    }
}
