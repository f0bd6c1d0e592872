namespace Zuvivi.Worlds;

/// <summary>Marks the ground of a score, which is darker in events.</summary>
public sealed class ScoreBackdrop : Component
{
    public const float eventLevelAlpha = 0.6784314f;
    public const float normalAlpha = 0.18039216f;
}
