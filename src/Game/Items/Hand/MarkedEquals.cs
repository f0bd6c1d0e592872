namespace Zuvivi.Items;

/// <summary>While an item is in the hand, all others of its kind have a faint frame, but for those that would merge with it.</summary>
public static class MarkedEquals
{
    /// <summary>Those that are marked now.</summary>
    public static List<DrawnObject> Items => Session.Of<State>().Items;

    public static void Refresh(DrawnObject held)
    {
        if (held.Definition is not { Matchable: true } kind)
            return;
        var equals = new List<DrawnObject>();
        bool isInHand = false;
        foreach (var item in DrawnObject.DrawnObjectLists[kind] ?? [])
        {
            if (!item.Exists() || item.m_metaCell is not { DeadOrFog: false } || item.leafConstructible.Exists())
                continue;
            isInHand |= item.Selected;
            if (item != held && held.MatchPartners?.Contains(item) != true)
                equals.Add(item);
        }
        if (!isInHand)
        {
            Clear(kind);
            return;
        }
        var marked = Items;
        foreach (var item in marked)
            if (item.Exists() && !equals.Contains(item))
                item.Marks.HideFrame();
        foreach (var item in equals)
            if (!marked.Contains(item))
                item.Marks.ShowFaintFrame();
        marked.Clear();
        marked.AddRange(equals);
    }

    /// <summary>Takes the marks away, if it is this kind that has them.</summary>
    public static void Clear(MatchObjectDefinition? kind)
    {
        var marked = Items;
        if (marked is not [var first, ..] || first.Definition != kind)
            return;
        foreach (var item in marked)
            if (item.Exists())
                item.Marks.HideFrame();
        marked.Clear();
    }

    private sealed class State
    {
        public readonly List<DrawnObject> Items = [];
    }
}
