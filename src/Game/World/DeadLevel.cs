namespace Zuvivi.Worlds;

/// <summary>One degree of dead land: how much healing it takes, and how grey it looks.</summary>
public sealed partial class DeadLevel
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public int s_MaxDeadLevel;
    }

    public static int s_MaxDeadLevel { get => My.s_MaxDeadLevel; private set => My.s_MaxDeadLevel = value; }

    public int Level { get; }

    public int HP { get; }

    public float DeadSaturation { get; }

    public float DeadBrightness { get; }

    public int RevivalScore { get; }

    public DeadLevel(int level, int deadHP, float saturation, float brightness, int revivalScore)
    {
        (Level, HP, DeadSaturation, DeadBrightness, RevivalScore) = (level, deadHP, saturation, brightness, revivalScore);
        s_MaxDeadLevel = Math.Max(s_MaxDeadLevel, level);
    }

    [Pending] public Material? GetSharedMaterialForHSV(float hue) => null;
    [Pending] public bool UsesMaterial(Material material) => false;
    [Pending] public static Material? GetSharedMaterialForSpriteAtDeadLevel(SpriteRenderer renderer, DeadLevel level) => null;
}
