namespace Zuvivi.Presentation;

/// <summary>An object that shakes in the camera's place. The camera takes over what it moves in a frame.</summary>
public sealed class Component_ShakeWatcher : Component
{
    private Vector2 m_lastFramePosition;

    public Vector2 ShakeAmountThisFrame { get; private set; }

    public void RecordPosition() => m_lastFramePosition = Globals.Vec2(LocalPosition);

    protected override void OnStarted() => RecordPosition();

    protected override void OnFrame()
    {
        ShakeAmountThisFrame = Globals.Vec2(LocalPosition) - m_lastFramePosition;
        RecordPosition();
    }
}
