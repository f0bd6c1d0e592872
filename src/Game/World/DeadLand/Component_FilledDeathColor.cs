namespace Zuvivi.Worlds;

/// <summary>Gives living land, or an item, the grey look of what isn't the player's yet.</summary>
public sealed partial class Component_FilledDeathColor : Component
{
    private readonly DeathTint tint = new();
    private int fillDeathColorLevel = 1;

    public event Action? Event_OnRevived;

    /// <summary>True from the moment its colours are back; the component itself goes at the end of the frame.</summary>
    public bool Destroyed { get; private set; }

    public void UpdateRendererSetAndAlignVisuals()
    {
        tint.Collect(Object);
        AlignVisualsWithDeadLevel();
    }

    public void AlignVisualsWithDeadLevel()
    {
        if (Component_FilledWithDeath.DeadLevels[fillDeathColorLevel] is { } level)
            tint.Show(level);
    }

    public void ReturnToLife()
    {
        tint.Show(null);
        Destroy();
        Destroyed = true;
        Event_OnRevived?.Invoke();
    }

    /// <summary>Restores the sprites' colours, with no other effect.</summary>
    public void OnRecycle() => tint.Show(null);

    /// <summary>A life orb does nothing here but sparkle.</summary>
    public void HitByLifeParticle() => Component_FilledWithDeath.Sparkle(Object.Position, particleItemLevel: 8);
}
