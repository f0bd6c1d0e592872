/*
 * Finds, destroys and switches the children of an object. The lookups by name filter what Walk
 * yields, while the methods that change children go over Children themselves and reach direct
 * children only.
 */
namespace Zuvivi.Foundation;

/// <summary>Finds and handles the children of an object.</summary>
public static class TransformExtension
{
    /// <summary>The first child of that name; with recursion each child's own children come right after it.</summary>
    public static SceneObject? GetChildByName(this SceneObject? trans, string name, bool recursion = false) =>
        Walk(trans, recursion).FirstOrDefault(child => child.Name == name);

    /// <summary>
    /// Gives an empty array, not null, when nothing matches.
    /// </summary>
    public static SceneObject[] GetChildrenByName(this SceneObject? trans, string name, bool recursion = false) =>
        [.. Walk(trans, recursion).Where(child => child.Name == name)];

    /// <summary>
    /// Appends to the list; what it already holds stays.
    /// </summary>
    public static void GetChildrenByName(this SceneObject? trans, string name, List<SceneObject> list, bool recursion = false) =>
        list.AddRange(trans.GetChildrenByName(name, recursion));

    /// <summary>Destroys all children, or those that match the predicate, last first.</summary>
    public static void DestoryAllChildren(this SceneObject trans, float delayDestoryTime = 0, Func<SceneObject, bool>? checkAction = null)
    {
        // Going backwards keeps the indexes still to come valid if destroying a child takes it out
        // of Children.
        for (int i = trans.Children.Count - 1; i >= 0; i--)
        {
            var child = trans.Children[i];
            if (checkAction is not null && !checkAction(child))
                continue;
            if (delayDestoryTime > 0)
                child.DestroyAfter(delayDestoryTime);
            else
                child.Destroy();
        }
    }

    public static void SetAllChildrenActive(this SceneObject trans, bool active)
    {
        // The copy keeps the loop valid if switching a child changes the list of children.
        foreach (var child in trans.Children.ToArray())
            child.SetActive(active);
    }

    /// <summary>
    /// Runs lazily, so a search for the first match stops there. With A (holding A1) and B below
    /// the object, recursion yields A, A1, B; without it, A, B.
    /// </summary>
    private static IEnumerable<SceneObject> Walk(SceneObject? trans, bool recursion)
    {
        if (!trans.Exists())
            yield break;
        foreach (var child in trans.Children)
        {
            yield return child;
            if (recursion)
                foreach (var below in Walk(child, true))
                    yield return below;
        }
    }
}
