namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_BaseAnimTween
{
    public bool IsAnimationStopped() => !IsAnimating(m_owner.OrNone());
}
