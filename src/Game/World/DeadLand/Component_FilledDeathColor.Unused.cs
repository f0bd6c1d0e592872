namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_FilledDeathColor
{
    public void SetFillLevel(int colorLevel)
    {
        if (!Component_FilledWithDeath.DeadLevels.ContainsKey(colorLevel))
        {
            GuiManager.ErrorMessage(
                $"Component_FilledDeathColor DeadLevels dictionary doesn't yet have any notion of a dead level value of {colorLevel}"
            );
            return;
        }
        fillDeathColorLevel = colorLevel;
        UpdateRendererSetAndAlignVisuals();
    }

    public Color GetDefaultColorForRenderer(SpriteRenderer renderer) => tint.DefaultOf(renderer);

    public void RemoveFillDeathColor() => ReturnToLife();

    public void CreateRestoredParticles() => Globals.CreateFromTemplateAt("ParticleRoot_TileRestored", Object.Position);
}
