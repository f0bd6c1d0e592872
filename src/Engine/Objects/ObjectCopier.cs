using System.Collections;

namespace Zuvivi.Engine;

/// <summary>A value that contains links, which must be remapped when its tree is copied.</summary>
public interface ILinked
{
    /// <summary>The same value with each link passed through the given function.</summary>
    object Relink(Func<IMortal?, IMortal?> link);
}

/// <summary>Copies trees of scene objects with what their components' authored members hold.</summary>
internal static class ObjectCopier
{
    private sealed class State
    {
        public int Stamp;
    }

    public static SceneObject Copy(SceneObject original, bool toTemplate)
    {
        int stamp = ++Session.Of<State>().Stamp;
        var copy = CopyTree(original, toTemplate, stamp);
        Fill(original, stamp);
        Forget(original);
        return copy;
    }

    private static SceneObject CopyTree(SceneObject original, bool toTemplate, int stamp)
    {
        var copy = SceneObject.Asleep(original, toTemplate);
        original.CopyStamp = stamp;
        original.LastCopy = copy;
        foreach (var component in original.Components)
        {
            var made = AuthoredShape.Of(component.GetType()).Make();
            component.CopyStamp = stamp;
            component.LastCopy = made;
            copy.AdoptAsleep(made);
        }
        foreach (var child in original.Children)
            copy.AdoptAsleep(CopyTree(child, toTemplate, stamp));
        return copy;
    }

    // Links can be remapped only once the whole tree exists.
    private static void Fill(SceneObject original, int stamp)
    {
        foreach (var component in original.Components)
            AuthoredShape.Of(component.GetType()).Copying.Copy(component, component.LastCopy!, stamp);
        foreach (var child in original.Children)
            Fill(child, stamp);
    }

    private static void Forget(SceneObject original)
    {
        original.LastCopy = null;
        foreach (var component in original.Components)
            component.LastCopy = null;
        foreach (var child in original.Children)
            Forget(child);
    }

    public static object? Relink(object? value, int stamp)
    {
        switch (value)
        {
            case null or string or ValueType and not ILinked:
                return value;
            case IMortal link:
                return Link(link, stamp);
            case ILinked linked:
                return RelinkInner(linked, stamp);
            case Array array:
                var copy = (Array)array.Clone();
                if (!CopyPlan.IsPlain(array.GetType().GetElementType()!))
                    for (int i = 0; i < copy.Length; i++)
                        copy.SetValue(Relink(copy.GetValue(i), stamp), i);
                return copy;
            case IList list:
                var copied = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    copied.Add(Relink(item, stamp));
                return copied;
            default:
                return value;
        }
    }

    // Apart from the above, which would allocate the closure for links too.
    private static object RelinkInner(ILinked linked, int stamp) => linked.Relink(link => Link(link, stamp));

    private static IMortal? Link(IMortal? link, int stamp) =>
        link switch
        {
            SceneObject found when found.CopyStamp == stamp => found.LastCopy,
            Component found when found.CopyStamp == stamp => found.LastCopy,
            _ => link,
        };
}
