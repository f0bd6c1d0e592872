namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_BaseAnimTween
{
    public bool IsAnimationStopped() => !IsAnimating(m_owner.OrNone());
}
