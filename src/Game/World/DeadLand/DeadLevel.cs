namespace Zuvivi.Worlds;

/// <summary>One level of dead land: how much healing it takes, how grey it looks and what healing it is worth.</summary>
public sealed class DeadLevel
{
    private readonly HashSet<Material> ThisDeadLevelSharedMaterials = [];

    public DeadLevel(int level, int deadHP, float saturation, float brightness, int revivalScore)
    {
        (Level, HP, DeadSaturation, DeadBrightness, RevivalScore) = (level, deadHP, saturation, brightness, revivalScore);
        My.Highest = Math.Max(My.Highest, level);
        SharedDefaultMaterial = GetSharedMaterialForHSV(0);
    }

    public static int s_MaxDeadLevel => My.Highest;

    public int Level { get; }

    public int HP { get; }

    public float DeadSaturation { get; }

    public float DeadBrightness { get; }

    public int RevivalScore { get; }

    public Material SharedDefaultMaterial { get; }

    private static State My => Session.Of<State>();

    /// <summary>The material of a dead level for a sprite, with the hue that the sprite has.</summary>
    public static Material GetSharedMaterialForSpriteAtDeadLevel(SpriteRenderer renderer, DeadLevel level) =>
        level.GetSharedMaterialForHSV(renderer.SharedMaterial.Has("_Value") ? renderer.SharedMaterial.GetFloat("_Hue") : 0);

    /// <summary>The material for a hue at this level; all who ask for the same colours share one.</summary>
    public Material GetSharedMaterialForHSV(float hue)
    {
        var key = (hue, DeadSaturation, DeadBrightness);
        if (My.SharedDeadMaterials.TryGetValue(key, out var known))
            return known;
        var made = HSV.HSV_Material.Copy();
        made.SetFloat("_Hue", hue);
        made.SetFloat("_Saturation", DeadSaturation);
        made.SetFloat("_Value", DeadBrightness);
        ThisDeadLevelSharedMaterials.Add(made);
        return My.SharedDeadMaterials[key] = made;
    }

    public bool UsesMaterial(Material material) => ThisDeadLevelSharedMaterials.Contains(material);

    private sealed class State
    {
        public readonly Dictionary<(float Hue, float Saturation, float Brightness), Material> SharedDeadMaterials = [];
        public int Highest;
    }
}
