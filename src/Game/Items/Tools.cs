namespace Zuvivi.Items;

/// <summary>Helpers over board items and scene objects, over numbers and over times.</summary>
public static partial class Tools
{
    internal static readonly Vector2[] singleGridShadowOffset =
    [
        new(-0.33f, -0.38f),
        new(-0.83f, 0.22f),
        new(0.36f, 0.48f),
        new(0.85f, -0.12f),
    ];

    /// <summary>Live items of a category: all, the dead ones, or those neither dead nor in fog.</summary>
    public static List<DrawnObject>? GetDrawnObjectsByCategoryID(CategoryID categoryId, bool DeadOnly, bool OwnedOnly) =>
        DrawnObject.GetDrawnObjectsByCategoryID(categoryId) is { Count: > 0 } all
            ? all.FindAll(item => item.Exists() && (DeadOnly ? item.Dead : !OwnedOnly || !item.Dead && !item.InFog))
            : null;

    public static List<DrawnObject>? GetDefAvailableObject(string? templateName, bool removeDead, bool removeInFog) =>
        !templateName.IsNullOrEmpty() && DrawnObject.GetDefObject(templateName) is { Count: > 0 } all
            ? all.FindAll(item => item.Exists() && !(removeDead && item.Dead) && !(removeInFog && item.InFog))
            : null;

    /// <summary>The corners of the item's shadow.</summary>
    public static Vector2[]? GetTargetRect(DrawnObject? obj, float rectExtraRate) =>
        obj.Exists() ? Array.ConvertAll(singleGridShadowOffset, corner => obj.Position2D + corner * rectExtraRate) : null;

    public static SceneObject Instantiate(SceneObject template, Vector3 localPos, Quaternion localRotation) =>
        template.Copy(null, copy => (copy.LocalPosition, copy.LocalRotation) = (localPos, localRotation));

    public static SceneObject Instantiate(SceneObject template, SceneObject parent, Vector3 localPos) =>
        Instantiate(template, parent, localPos, Quaternion.Identity, Vector3.One);

    public static SceneObject Instantiate(
        SceneObject template,
        SceneObject parent,
        Vector3 localPos,
        Quaternion localRotation,
        Vector3 localScale
    ) => template.Copy(parent, copy => (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (localPos, localRotation, localScale));

    public static T? Instantiate<T>(T? template, SceneObject parent, Vector3 localPos, Vector3 localScale)
        where T : Component => Instantiate(template, parent, localPos, Quaternion.Identity, localScale);

    public static T? Instantiate<T>(T? template, SceneObject parent, Vector3 localPos, Quaternion localRotation, Vector3 localScale)
        where T : Component =>
        template.Exists() ? Instantiate(template.Object, parent, localPos, localRotation, localScale).Get<T>() : null;
}
