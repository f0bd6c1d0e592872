namespace Zuvivi.Presentation;

/// <summary>A proxy object that is shaken instead of the camera, which applies its movement each frame.</summary>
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
