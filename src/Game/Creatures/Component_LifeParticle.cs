namespace Zuvivi.Creatures;

/// <summary>Essence in flight to the land that it heals.</summary>
public sealed class Component_LifeParticle : Component
{
    [Pending] public void OnCacheReuse() { }
    [Pending] public void OnCacheRecycle() { }
}
