namespace Zuvivi.Worlds;

/// <summary>Keeps an object, such as particles, where a widget is.</summary>
public sealed class Component_FollowUITarget : Component
{
    [Authored]
    public SceneObject? m_follower { get; set; }

    [Authored]
    public SceneObject? m_uiTarget { get; set; }

    public void Init(SceneObject follower, SceneObject uiTarget) => (m_follower, m_uiTarget) = (follower, uiTarget);

    protected override void OnLateFrame()
    {
        if (m_uiTarget.Exists() && m_follower.Exists())
            m_follower.Position = GuiManager.GetUIParticleWorldSpacePositionOfGUI(m_uiTarget) with { Z = m_follower.Position.Z };
    }
}
