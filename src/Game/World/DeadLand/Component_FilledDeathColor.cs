namespace Zuvivi.Worlds;

/// <summary>Gives living land, or an item, the grey look of what isn't the player's yet.</summary>
public sealed class Component_FilledDeathColor : Component
{
    private readonly DeathTint tint = new();
    private int fillDeathColorLevel = 1;

    public event Action? Event_OnRevived;

    /// <summary>True from the moment its colours are back; the component itself goes at the end of the frame.</summary>
    public bool Destroyed { get; private set; }

    public void SetFillLevel(int colorLevel)
    {
        if (!Component_FilledWithDeath.DeadLevels.ContainsKey(colorLevel))
        {
            GuiManager.ErrorMessage($"Component_FilledDeathColor DeadLevels dictionary doesn't yet have any notion of a dead level value of {colorLevel}");
            return;
        }
        fillDeathColorLevel = colorLevel;
        UpdateRendererSetAndAlignVisuals();
    }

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

    public Color GetDefaultColorForRenderer(SpriteRenderer renderer) => tint.DefaultOf(renderer);

    public void ReturnToLife()
    {
        tint.Show(null);
        Destroy();
        Destroyed = true;
        Event_OnRevived?.Invoke();
    }

    public void RemoveFillDeathColor() => ReturnToLife();

    /// <summary>Restores the sprites' colours, with no other effect.</summary>
    public void OnRecycle() => tint.Show(null);

    /// <summary>A life orb does nothing here but sparkle.</summary>
    public void HitByLifeParticle() => Component_FilledWithDeath.Sparkle(Object.Position, particleItemLevel: 8);

    public void CreateRestoredParticles() => Globals.CreateFromTemplateAt("ParticleRoot_TileRestored", Object.Position);
}
