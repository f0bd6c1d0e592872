namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Globals
{
    /// <summary>Buildings of the leaf activity can be used at any time.</summary>
    public static bool CheckServerTimeForLeafConstructible(DrawnObject leafBuildObj) => true;

    /// <summary>Noise between -1 and 1 that is the same for the same seed.</summary>
    public static float IntegerNoise(int seed)
    {
        unchecked
        {
            int n = seed ^ (seed >> 13);
            int m = (n * (n * n * 60493 + 19990303) + 1376312589) & 0x7fffffff;
            return (float)(1 - m / 1073741824.0);
        }
    }

    /// <summary>The same noise, smooth between integers.</summary>
    public static float CoherentNoise(float seed)
    {
        float floor = MathF.Floor(seed);
        int i = UExt.Cut(floor);
        float s = SCurve_Quintic(seed - floor);
        return (1 - s) * IntegerNoise(i) + s * IntegerNoise(unchecked(i + 1));
    }

    public static float SCurve_Cubic(float x) => x * x * (3 - 2 * x);

    public static float SCurve_Quintic(float x) => x * x * x * (x * (x * 6 - 15) + 10);

    public static double LerpDouble(double a, double b, double weight) => b * weight + (1 - weight) * a;

    public static bool IsEven(int num) => (num & 1) == 0;

    public static bool IsFloatNearZero(float f) => f is > -k_FloatPrecision and < k_FloatPrecision;

    public static string FormatWithCommas(int number) => NumberText.Grouped(number);

    public static string GetRepeatedCharacterString(char c, int timesToRepeat) => new(c, Math.Max(timesToRepeat, 0));

    public static string BetterEscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>Whole days since a date.</summary>
    public static int DaysAgo(DateTime dateInPast) => (int)(NetworkHelper.ServerUtc - dateInPast).TotalDays;

    public static Vector3 Vec3(Vector2 vector) => new(vector, 0);

    public static void SendFeedbackEmail_General(string emailSubject) { }

    public static void SendFeedbackEmail_Negative() { }

    /// <summary>Black whatever the sprite.</summary>
    public static Material HSV_BLACK_Material => Session.Of<Materials>().Black;

    public static List<SceneObject>? GetChildren(SceneObject? parent) => parent is { Children.Count: > 0 } ? [.. parent.Children] : null;

    public static Vector3 GetScreenCenter_WorldSpace() => GuiManager.GetScreenCenterInWorldSpace();

    public static Vector3 GetScreenCenter_Screenpace() => new(Screen.Width / 2f, Screen.Height / 2f, 0);

    /// <summary>Gives all sprites a material.</summary>
    /// <returns>The one that the first had before.</returns>
    public static Material? SetMaterialOnAll(
        SceneObject replaceOn,
        Material targetMaterial,
        MaterialTypeID materialTypeToReturn,
        MaterialTypeID materialTypeToSet
    )
    {
        Material? before = null;
        foreach (var sprite in replaceOn.GetAllBelow<SpriteRenderer>(includeInactive: true))
        {
            before ??= materialTypeToReturn == MaterialTypeID.SharedMaterial ? sprite.SharedMaterial : sprite.Material;
            if (materialTypeToSet == MaterialTypeID.SharedMaterial)
                sprite.SharedMaterial = targetMaterial;
            else
                sprite.Material = targetMaterial;
        }
        return before;
    }

    public static void SetDrawnIconColor(DrawnObject? drawnObject, bool isGray = true)
    {
        if (!drawnObject.Exists())
            return;
        if (drawnObject.Renderer is { } renderer)
            renderer.Color = isGray ? Color.FromBytes(27, 27, 27).WithAlpha(0.4f) : Color.FromBytes(225, 128, 128);
        drawnObject.AsMonster?.skeletalAnimation.OrNone()?.SetActive(false);
    }

    public static bool IsKindOf<T>(object? obj) => obj is T;

    public static Monster? GetRandomMonsterFromList(IEnumerable<DrawnObject>? list) => RandomElement(list?.OfType<Monster>().ToList());

    public static DrawnObject JumpDropToFreeMetaCell_OrShoveIntoOrb(
        DrawnObject obj,
        bool wasObjectCreatedThisFrame,
        SceneObject? particlesTemplate,
        bool parentParticles,
        bool shakeCamera
    )
    {
        var dropped = MoveDropToFreeMetaCell_OrShoveIntoOrb(obj, wasObjectCreatedThisFrame, ObjectPlacementMoveTypeID.Jump);
        if (
            particlesTemplate is not null
            && CreateFromTemplateAt(particlesTemplate, dropped.Position3D - new Vector3(0, 0, 0.5f)) is { } particles
            && parentParticles
        )
            particles.SetParent(dropped.Object.Parent);
        if (shakeCamera)
            Tween.ShakeCamera_VerticalImpact();
        return dropped;
    }
}
