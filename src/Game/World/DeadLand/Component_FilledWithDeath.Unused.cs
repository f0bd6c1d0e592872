namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_FilledWithDeath
{
    /// <summary>Colours one sprite for a level as it is.</summary>
    public static void SetSpriteDeath(SpriteRenderer renderer, int level)
    {
        if (DeadLevels[level] is { } known)
            renderer.Color *= DeathTint.GetHSVForDeadLevel(known, 0);
    }

    public Color GetDefaultColorForRenderer(SpriteRenderer renderer) => tint.DefaultOf(renderer);

    public void RemoveDeathSpriteRenderer(SpriteRenderer renderer) => tint.Release(renderer);
}
