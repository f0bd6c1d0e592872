namespace Zuvivi.Presentation;

/// <summary>Swells while it is pressed or pointed at, and shrinks back.</summary>
public sealed class SceneObjectTouchScale : Component
{
    private const float scalePerSecond = 2;
    private const int FramesToRest = 3;

    private Vector3 m_originalScale;
    private int m_framesWithNoIncrease;

    [Authored]
    public float maxScaleAddPressed { get; set; } = 0.35f;

    [Authored]
    public float maxScaleAddHovered { get; set; } = 0.16f;

    [Authored]
    public void Pressed() => Grow(maxScaleAddPressed);

    [Authored]
    public void Hovered() => Grow(maxScaleAddHovered);

    protected override void OnCreated() => m_originalScale = Object.LocalScale;

    protected override void OnFrame()
    {
        if (m_framesWithNoIncrease++ < FramesToRest)
            return;
        Object.LocalScale = Vector3.Max(Object.LocalScale - Step, m_originalScale);
        Enabled = Object.LocalScale != m_originalScale;
    }

    private static Vector3 Step => new(scalePerSecond * Session.Clock.FrameTime);

    private void Grow(float most)
    {
        Enabled = true;
        m_framesWithNoIncrease = 0;
        Object.LocalScale = Vector3.Min(Object.LocalScale + Step, m_originalScale + new Vector3(most));
    }
}
