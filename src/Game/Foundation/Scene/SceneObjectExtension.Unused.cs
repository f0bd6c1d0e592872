namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static class SceneObjectExtension
{
    /// <summary>
    /// Collects the components of a type below an object, depth first. One predicate selects components, the other decides whether to
    /// descend into an object.
    /// </summary>
    public static void GetComponentsInChildrenByRecursion<T>(
        this SceneObject obj,
        List<T> saveList,
        bool includeSelf = true,
        Func<T, bool>? addToListCheckFunc = null,
        Func<T?, bool>? goOnRecursionCheckFunc = null
    )
        where T : class
    {
        if (includeSelf)
        {
            var found = obj.Get<T>();
            if (found is not null && (addToListCheckFunc?.Invoke(found) ?? true))
                saveList.Add(found);
            if (goOnRecursionCheckFunc is not null && !goOnRecursionCheckFunc(found))
                return;
        }
        foreach (var child in obj.Children)
            child.GetComponentsInChildrenByRecursion(saveList, true, addToListCheckFunc, goOnRecursionCheckFunc);
    }
}
