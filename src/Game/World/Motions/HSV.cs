/*
 * Holds a tint as three numbers and carries it between materials and code. Reading goes from an
 * object to its first coloured renderer, then to that renderer's material and to each channel,
 * with a neutral default where the material lacks the property. GetLerpSnapshot blends two tints
 * into a new one, and ApplyTo writes a tint back. HSV_Material is loaded once per session and
 * shared, so whoever wants to tint it should copy it first, as Flasher does.
 */
namespace Zuvivi.Worlds;

/// <summary>A channel of <see cref="HSV"/>.</summary>
public enum HSVChannelID
{
    H = 0,
    S = 1,
    V = 2,
}

/// <summary>How a material shifts the colours of its sprites: hue in degrees, saturation and brightness as factors.</summary>
public sealed record HSV(float H = 0, float S = 1, float V = 1)
{
    /// <summary>
    /// These names are looked up in the material as text, so they must match the properties its
    /// shader declares.
    /// </summary>
    public const string k_PROPERTYNAME_HSV_HUE = "_Hue";
    public const string k_PROPERTYNAME_HSV_SATURATION = "_Saturation";
    public const string k_PROPERTYNAME_HSV_VALUE = "_Value";

    /// <summary>All white.</summary>
    public const float V_WHITE = 10;

    public const float V_BLACKOUT = -1;

    private const string k_HSV_MaterialName = "Resource_Material_HSV";

    public HSV(Vector3 channels)
        : this(channels.X, channels.Y, channels.Z) { }

    /// <summary>The material that all tints are copies of.</summary>
    public static Material HSV_Material =>
        Session.Of<Shared>().Material ??= (
            Resources.Has<Material>(k_HSV_MaterialName) ? Resources.Load<Material>(k_HSV_MaterialName) : null
        ) ?? Material.Default(ShaderKind.Board);

    /// <summary>
    /// The total time must not be 0, as it is the divisor; Flasher skips this call once its time is
    /// up.
    /// </summary>
    public static HSV GetLerpSnapshot(HSV start, HSV end, float lerpTimeElapsed, float totalLerpTime) =>
        GetLerpSnapshot(start, end, lerpTimeElapsed / totalLerpTime);

    /// <summary>
    /// Despite its name, percentComplete is a fraction from 0 to 1, and it isn't clamped. Hue is
    /// blended as a plain number, not the short way round the circle: halfway from 350 to 10 is
    /// 180, not 0.
    /// </summary>
    public static HSV GetLerpSnapshot(HSV start, HSV end, float percentComplete) =>
        new(
            start.H + (end.H - start.H) * percentComplete,
            start.S + (end.S - start.S) * percentComplete,
            start.V + (end.V - start.V) * percentComplete
        );

    /// <summary>What the first sprite of an object has; null without one.</summary>
    public static HSV? ExtractFrom(SceneObject obj, bool errorIfNotHSVMaterial = false) =>
        FirstLook(obj) is { } renderer ? ExtractFrom(renderer.SharedMaterial, errorIfNotHSVMaterial) : null;

    /// <summary>
    /// Each channel is checked by itself, so with the flag set a material lacking all three
    /// properties is reported three times.
    /// </summary>
    public static HSV ExtractFrom(Material material, bool errorIfNotHSVMaterial) =>
        new(
            ExtractFrom(material, HSVChannelID.H, errorIfNotHSVMaterial),
            ExtractFrom(material, HSVChannelID.S, errorIfNotHSVMaterial),
            ExtractFrom(material, HSVChannelID.V, errorIfNotHSVMaterial)
        );

    public static float ExtractFrom(Material material, HSVChannelID channel, bool errorIfNotHSVMaterial)
    {
        string name = GetMaterialPropertyName(channel);
        if (material.Has(name))
            return material.GetFloat(name);
        if (errorIfNotHSVMaterial)
            GuiManager.ErrorMessage(
                $"Trying to extract HSV values from an HSV material, but it's not actually an HSV material. Material: {material}. Property: {name}."
            );
        // The default leaves colours unchanged, so a material without these properties can still
        // be the start or end of a blend.
        return DefaultValue(channel);
    }

    public static string GetMaterialPropertyName(HSVChannelID channel) =>
        channel switch
        {
            HSVChannelID.H => k_PROPERTYNAME_HSV_HUE,
            HSVChannelID.S => k_PROPERTYNAME_HSV_SATURATION,
            _ => k_PROPERTYNAME_HSV_VALUE,
        };

    /// <summary>
    /// Hue is an added angle and the others are factors, hence 0 and 1. They must agree with the
    /// defaults of the record's own parameters.
    /// </summary>
    public static float DefaultValue(HSVChannelID channel) => channel == HSVChannelID.H ? 0 : 1;

    /// <summary>
    /// Changes the given material itself, and with it every renderer that shares it.
    /// </summary>
    public void ApplyTo(Material material)
    {
        material.SetFloat(k_PROPERTYNAME_HSV_HUE, H);
        material.SetFloat(k_PROPERTYNAME_HSV_SATURATION, S);
        material.SetFloat(k_PROPERTYNAME_HSV_VALUE, V);
    }

    /// <summary>Sprites and jointed bodies are coloured alike; texts and particles aren't.</summary>
    internal static bool IsColoured(Renderer renderer) => renderer is SpriteRenderer or Puppet;

    /// <summary>
    /// Inactive children count as well, and the first match speaks for the whole object, even if
    /// others below it are tinted differently.
    /// </summary>
    private static Renderer? FirstLook(SceneObject obj) => obj.GetAllBelow<Renderer>(includeInactive: true).Find(IsColoured);

    /// <summary>
    /// Kept through Session rather than in a static field, so the loaded material belongs to the
    /// session that asked for it.
    /// </summary>
    private sealed class Shared
    {
        public Material? Material;
    }
}
