namespace Zuvivi.Presentation;

/// <summary>Keeps its size on the screen while the camera zooms.</summary>
public sealed class Component_MaintainScale : Component
{
    private Vector3 m_originalScale;

    protected override void OnStarted() => m_originalScale = Object.LocalScale;

    protected override void OnLateFrame()
    {
        if (CameraManager.Instance is { } camera)
            Object.LocalScale = m_originalScale * camera.ZoomCounteractionScale;
    }

    public void SetNewScale(float x, float y, float z) => m_originalScale = new Vector3(x, y, z);
}
