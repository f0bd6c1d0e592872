namespace Zuvivi.Presentation;

/// <summary>Keeps its size on the screen while the camera zooms.</summary>
public sealed partial class Component_MaintainScale : Component
{
    private Vector3 m_originalScale;

    protected override void OnStarted() => m_originalScale = Object.LocalScale;

    protected override void OnLateFrame()
    {
        if (CameraManager.Instance is { } camera)
            Object.LocalScale = m_originalScale * camera.ZoomCounteractionScale;
    }
}
