namespace Zuvivi.Worlds;

/// <summary>Gives living land the grey look of land that is not yet the player's.</summary>
public sealed partial class Component_FilledDeathColor : Component
{
    public event Action? Event_OnRevived;

    public bool Destroyed;

    [Pending] public void SetFillLevel(int colorLevel) { }
    [Pending] public void UpdateRendererSetAndAlignVisuals() { }
    [Pending] public void AlignVisualsWithDeadLevel() { }
    [Pending] public void ReturnToLife() => Event_OnRevived?.Invoke();
    [Pending] public void RemoveFillDeathColor() => ReturnToLife();
    [Pending] public void OnRecycle() { }
    [Pending] public void HitByLifeParticle() { }
    [Pending] public void CreateRestoredParticles() { }
}
