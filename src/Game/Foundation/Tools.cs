namespace Zuvivi.Foundation;

/// <summary>Helpers over board items and scene objects, over numbers and over times.</summary>
public static partial class Tools
{
    internal static readonly Vector2[] singleGridShadowOffset = [new(-0.33f, -0.38f), new(-0.83f, 0.22f), new(0.36f, 0.48f), new(0.85f, -0.12f)];

    /// <summary>Live items like this one that the player may select; null when there is no such kind.</summary>
    public static List<DrawnObject>? GetSameDrawnObjectList(DrawnObject? targetObj, bool exceptSelf) =>
        targetObj.OrNone()?.Definition is { } definition && DrawnObject.DrawnObjectLists[definition] is { } all
            ? all.FindAll(item => item.Exists() && !item.IsLoot && item.IsInASelectableState(false) && (!exceptSelf || item != targetObj))
            : null;

    /// <summary>Live items of a category: all, the dead ones, or those neither dead nor in fog.</summary>
    public static List<DrawnObject>? GetDrawnObjectsByCategoryID(CategoryID categoryId, bool DeadOnly, bool OwnedOnly) =>
        DrawnObject.GetDrawnObjectsByCategoryID(categoryId) is { Count: > 0 } all
            ? all.FindAll(item => item.Exists() && (DeadOnly ? item.Dead : !OwnedOnly || !item.Dead && !item.InFog))
            : null;

    public static List<DrawnObject>? GetDefAvailableObject(string? templateName, bool removeDead, bool removeInFog) =>
        !templateName.IsNullOrEmpty() && DrawnObject.GetDefObject(templateName) is { Count: > 0 } all
            ? all.FindAll(item => item.Exists() && !(removeDead && item.Dead) && !(removeInFog && item.InFog))
            : null;

    /// <summary>What the coins on the board are worth.</summary>
    public static int GetMapCoinValue() =>
        GetDrawnObjectsByCategoryID(CategoryID.Coins, false, true)?.Sum(item => (int)(item.Definition?.Strength ?? 0)) ?? 0;

    /// <summary>The corners of the item's shadow.</summary>
    public static Vector2[]? GetTargetRect(DrawnObject? obj, float rectExtraRate) =>
        obj.Exists() ? Array.ConvertAll(singleGridShadowOffset, corner => obj.Position2D + corner * rectExtraRate) : null;

    public static SceneObject Instantiate(SceneObject template, Vector3 localPos, Quaternion localRotation) =>
        template.Copy(null, copy => (copy.LocalPosition, copy.LocalRotation) = (localPos, localRotation));

    public static SceneObject Instantiate(SceneObject template, SceneObject parent, Vector3 localPos) =>
        Instantiate(template, parent, localPos, Quaternion.Identity, Vector3.One);

    public static SceneObject Instantiate(SceneObject template, SceneObject parent, Vector3 localPos, Quaternion localRotation, Vector3 localScale) =>
        template.Copy(parent, copy => (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (localPos, localRotation, localScale));

    public static T? Instantiate<T>(T? template, SceneObject parent, Vector3 localPos, Vector3 localScale) where T : Component =>
        Instantiate(template, parent, localPos, Quaternion.Identity, localScale);

    public static T? Instantiate<T>(T? template, SceneObject parent, Vector3 localPos, Quaternion localRotation, Vector3 localScale) where T : Component =>
        template.Exists() ? Instantiate(template.Object, parent, localPos, localRotation, localScale).Get<T>() : null;

    public static SceneObject instantiateUI(SceneObject template, SceneObject parent) => template.Copy(parent);

    public static SceneObject instantiateUI(SceneObject template, SceneObject parent, Vector3 localPos) =>
        template.Copy(parent, copy => copy.LocalPosition = localPos);

    /// <summary>A copy of a widget's object at the same place, for a tutorial to point at. It doesn't move by itself.</summary>
    public static SceneObject instantiateGuideUI(SceneObject uiElement, SceneObject parent, bool active)
    {
        var copy = uiElement.Copy(parent, copy => copy.Position = uiElement.Position);
        copy.SetActive(active);
        return copy;
    }

    /// <summary>A copy of a widget's object at a place about its parent's middle.</summary>
    public static SceneObject InstantiateRectTransform(SceneObject rTrans, SceneObject parent, Vector2 anchorPos, Vector3 localScale) =>
        Instantiate(rTrans, parent, new Vector3(anchorPos, 0), rTrans.LocalRotation, localScale);

    public static void DestroyChildren(SceneObject root) => root.DestoryAllChildren();

    public static void SetLayerRecursive(SceneObject? trans, int layer) => trans.OrNone()?.SetLayerOfTree(layer);

    public static void DestroyComponent<T>(SceneObject trans, bool includeChild = false, bool includeInactive = false) where T : Component
    {
        trans.Get<T>()?.DestroyNow();
        if (includeChild)
            foreach (var component in trans.GetAllBelow<T>(includeInactive))
                component.DestroyNow();
    }

    public static T? GetComponent<T>(SceneObject? trans, bool includeChild = false, bool includeInactive = false) where T : class =>
        trans.OrNone()?.Get<T>() ?? (includeChild ? trans.OrNone()?.GetBelow<T>(includeInactive) : null);

    public static List<T> GetComponents<T>(SceneObject? trans, bool includeChild = false, bool includeInactive = false) where T : class =>
        !trans.Exists() ? [] : includeChild ? trans.GetAllBelow<T>(includeInactive) : trans.Get<T>() is { } own ? [own] : [];

    public static List<T> GetComponents<T>(IEnumerable<SceneObject?> transList, bool includeChild = false, bool includeInactive = false) where T : class =>
        [.. transList.SelectMany(trans => GetComponents<T>(trans, includeChild, includeInactive))];

    /// <summary>The slash path from below a root to an object.</summary>
    public static string GetUIAddress(SceneObject root, SceneObject targetGo)
    {
        var names = new Stack<string>();
        for (var at = targetGo; at != root && at.Parent is { } parent; at = parent)
            names.Push(at.Name);
        return string.Join('/', names);
    }

    /// <summary>The picture of a sprite as a texture of its own.</summary>
    public static Texture textureFromSprite(Sprite sprite) => sprite.Area.Width == sprite.Texture.Width ? sprite.Texture : Texture.CutOut(sprite);

    /// <summary>Calls a method named in data. Only [Authored] methods can be called; any other name is reported.</summary>
    public static void InvokeMethod(object? objInstance, string methodName, params object?[] parameters)
    {
        if (objInstance is null or IMortal { IsDestroyed: true })
            return;
        if (!AuthoredShape.Of(objInstance.GetType()).TryCall(objInstance, methodName, parameters))
            MyDebug.LogErrorSp($"{objInstance.GetType().Name} has no operation \"{methodName}\" that data may call.");
    }
}
