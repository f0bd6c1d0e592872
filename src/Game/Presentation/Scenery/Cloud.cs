namespace Zuvivi.Presentation;

/// <summary>A cloud on its way over the land.</summary>
public sealed class Cloud
{
    public float m_MoveSpeed;
    public SceneObject? m_Cloud;
    public SceneObject? m_CloudFollower;
    public Vector3 m_OriginalLocalPos;
}
