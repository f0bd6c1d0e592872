namespace Zuvivi.Items;

/// <summary>The parts of a glass case.</summary>
public sealed class ProgressionDupe : Component
{
    [Authored]
    public SpriteRenderer? glass { get; set; }

    [Authored]
    public SpriteRenderer? cracks { get; set; }

    /// <summary>Holds what flies about when the glass breaks.</summary>
    [Authored]
    public SceneObject? explosionParent { get; set; }
}
