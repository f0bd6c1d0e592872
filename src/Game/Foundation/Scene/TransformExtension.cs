/*
 * Walks lazily through the children of an object, depth first: each child comes before what is
 * below it, and only recursion goes deeper than direct children. An object that doesn't exist
 * yields nothing.
 */
namespace Zuvivi.Foundation;

/// <summary>Finds and handles the children of an object.</summary>
public static partial class TransformExtension
{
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

public static partial class ColorExtension { }

public static partial class SceneObjectExtension { }
