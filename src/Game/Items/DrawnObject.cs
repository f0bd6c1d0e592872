namespace Zuvivi.Items;

/// <summary>An item on the board.</summary>
[Pending]
public partial class DrawnObject : Component, IPoolCacheObject
{
    public MatchObjectDefinition? Definition { get; set; }

    /// <summary>The outermost object, which stands on the board.</summary>
    public SceneObject? m_root { get; set; }

    /// <summary>The object between root and item that carries the item's little moves.</summary>
    public SceneObject? m_localPositionAnimTarget { get; set; }

    public Vector3 m_restingScale { get; set; } = Vector3.One;

    public Vector3 m_originalPosition { get; set; }

    public Quaternion m_originalRotation { get; set; } = Quaternion.Identity;

    public Component_BaseAnimTween? m_baseAnimComponent { get; set; }

    /// <summary>Puts item and position target back to rest.</summary>
    public void RestoreLocalPositionScaleRotation()
    {
        Object.LocalScale = m_restingScale;
        Object.LocalRotation = m_originalRotation;
        if (m_localPositionAnimTarget.Exists())
            m_localPositionAnimTarget.LocalPosition = m_originalPosition;
    }

    public void Tween_MoveTo_Root_OnCompleteCallback()
    {
    }

    public void TweenRotateByOnCompleteCallback(string animationName)
    {
    }

    public virtual void OnCacheInit()
    {
    }

    public virtual void OnCacheReuse()
    {
    }

    public virtual void OnCacheRecycle()
    {
    }
}
