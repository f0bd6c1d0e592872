namespace Zuvivi.Presentation;

/// <summary>Colours sprites by hue, saturation and brightness.</summary>
[Pending]
public static partial class HSV
{
    /// <summary>The material that all tints are copies of.</summary>
    public static Material HSV_Material => Material.Default(ShaderKind.Hsv);
}
