/*
 * Keeps the lists of enabled widgets and roots, and brings them up to date in Update. The steps
 * there build on each other: screen changes, order, anchors, clips, then the refresh that marks
 * widgets for redrawing, and last the rendering callbacks. Widgets and roots enter and leave
 * through Join and Leave, while the Mark methods only set a flag or raise a counter, so that many
 * changes in a frame cost one pass. All state is in one State object, taken from the session.
 */
namespace Zuvivi.Engine;

/// <summary>
/// Lays out the widgets and numbers their draw calls once a frame. It visits each widget with a few comparisons, and
/// does work only for what changed.
/// </summary>
internal static partial class UiLayout
{
    /// <summary>Numbers between two draw calls: room for live things just over or under a widget.</summary>
    public const int QueueStep = 10;

    private sealed class State
    {
        public readonly List<Widget> Widgets = [];
        public readonly List<Widget> Listeners = [];
        public readonly List<Widget> Anchored = [];
        public readonly List<UiRoot> Roots = [];
        public readonly List<PanelNode> Nodes = [];
        public readonly List<PanelNode> NodesInOrder = [];
        /// <summary>
        /// Nodes for trees without a root, kept and used again by later orderings.
        /// </summary>
        public readonly List<PanelNode> WorldNodes = [];
        public bool OrderIsStale;
        /// <summary>
        /// Serves as a version: a widget's cached alpha holds only while it was computed under the
        /// same count.
        /// </summary>
        public int AlphaChanges;
        public int SeenAlpha;
        public int Stamp;
        /// <summary>
        /// Nodes and widgets draw from this one counter during an ordering, so no two share a tree
        /// order.
        /// </summary>
        public int Count;
        public (int Width, int Height, int Fonts) Seen;
    }

    private static State My => Session.Of<State>();

    public static int AlphaChanges => My.AlphaChanges;

    /// <summary>Grows with each new order of the widgets.</summary>
    public static int OrderStamp => My.Stamp;

    public static void MarkOrderChanged() => My.OrderIsStale = true;

    public static void MarkAlphaChanged() => My.AlphaChanges++;

    public static void Join(UiRoot root)
    {
        My.Roots.Add(root);
        MarkOrderChanged();
    }

    public static void Leave(UiRoot root)
    {
        My.Roots.Remove(root);
        MarkOrderChanged();
    }

    public static void Join(Widget widget)
    {
        var my = My;
        widget.LayoutPlace = my.Widgets.Count;
        my.Widgets.Add(widget);
        widget.MarkChanged();
        // Listen and Anchor ignore a widget that hasn't joined, so what was set before is picked
        // up here.
        if (widget.IsListenedTo)
            my.Listeners.Add(widget);
        if (widget.AnchorsOrNone is { IsSet: true })
            my.Anchored.Add(widget);
        my.OrderIsStale = true;
    }

    public static void Leave(Widget widget)
    {
        var my = My;
        if (widget.LayoutPlace < 0)
            return;
        // The last widget fills the gap, which saves shifting the list. When place 1 of 4 leaves,
        // the widget at 3 moves to 1. If the widget is itself the last, its place is still set to
        // -1 at the end, so that step must come after the move.
        var last = my.Widgets[^1];
        my.Widgets[widget.LayoutPlace] = last;
        last.LayoutPlace = widget.LayoutPlace;
        my.Widgets.RemoveAt(my.Widgets.Count - 1);
        widget.LayoutPlace = -1;
        my.Listeners.Remove(widget);
        my.Anchored.Remove(widget);
        widget.Join(null);
        my.OrderIsStale = true;
    }

    public static void Listen(Widget widget, bool listens)
    {
        var listeners = My.Listeners;
        // Called for each handler added or removed, so a widget already in the right state must
        // not be entered twice.
        if (widget.LayoutPlace < 0 || listeners.Contains(widget) == listens)
            return;
        if (listens)
            listeners.Add(widget);
        else
            listeners.Remove(widget);
    }

    public static void Anchor(Widget widget, bool isAnchored)
    {
        var anchored = My.Anchored;
        if (widget.LayoutPlace < 0 || anchored.Contains(widget) == isAnchored)
            return;
        if (isAnchored)
            anchored.Add(widget);
        else
            anchored.Remove(widget);
        // The list is sorted by tree order only during an ordering, and the new entry stands at
        // its end.
        MarkOrderChanged();
    }

    internal static void Update()
    {
        var my = My;
        NoteScreen(my);
        // One moved widget is enough to rebuild everything, so the search stops there.
        for (int i = 0; i < my.Widgets.Count && !my.OrderIsStale; i++)
            my.OrderIsStale = my.Widgets[i].HasMovedInTree;
        if (my.OrderIsStale)
            PutInOrder(my);

        // Anchors to anchored widgets need a second pass.
        for (int round = 0; round < 3 && UpdateAnchors(my); round++)
            ;
        foreach (var node in my.Nodes)
            node.RefreshClip();

        // Taken after the ordering, which raises the count too. Changes made during the refresh
        // below differ from SeenAlpha again and count for the next frame.
        bool alphaChanged = my.SeenAlpha != my.AlphaChanges;
        my.SeenAlpha = my.AlphaChanges;
        for (int i = 0; i < my.Widgets.Count; i++)
            my.Widgets[i].Refresh(alphaChanged);
        TextSharpness.Update();
        // Goes by index, because a handler may change the list, and a foreach would throw then.
        for (int i = 0; i < my.Listeners.Count; i++)
            my.Listeners[i].CallRendering();
    }

    /// <summary>Lays everything out at once, for touches that come before the first frame.</summary>
    public static void Settle()
    {
        // Settles only the order; anchors and clips wait for Update.
        if (My.OrderIsStale)
            PutInOrder(My);
    }

    private static void NoteScreen(State my)
    {
        var now = (Screen.Width, Screen.Height, Fonts.Version);
        if (now == my.Seen)
            return;
        my.Seen = now;
        // An override of OnScreenChanged must not enable or disable widgets, which would change
        // the list under this loop.
        foreach (var widget in my.Widgets)
            widget.OnScreenChanged();
    }

    private static bool UpdateAnchors(State my)
    {
        bool moved = false;
        // The operator doesn't short-circuit, so each anchored widget is updated even after one
        // has moved.
        foreach (var widget in my.Anchored)
            moved |= widget.Anchors.Update();
        return moved;
    }
}
