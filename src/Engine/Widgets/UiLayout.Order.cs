/*
 * Rebuilds the drawing order from the scene tree. PutInOrder walks down from each root, then from
 * the top of each tree that no root reached, and Visit gives panels and widgets their place, their
 * panel node and the ancestor that fades them. The nodes are then sorted, and Number hands out
 * queue numbers from that order. Both walks must be complete before the sorting, which relies on
 * their TreeOrder.
 */
namespace Zuvivi.Engine;

// The order of widgets: panels by level, then by their place in the tree; inside a panel by depth, then by the tree.
internal static partial class UiLayout
{
    private static void PutInOrder(State my)
    {
        // Cleared first, so that a change of depth made by a QueueChanged handler during the
        // numbering is kept for the next frame.
        my.OrderIsStale = false;
        my.Stamp++;
        my.Count = 0;
        my.Nodes.Clear();

        foreach (var root in my.Roots)
        {
            root.Node.Begin(null, null, root, my.Count++);
            my.Nodes.Add(root.Node);
            Visit(my, root.Object, root.Node, null);
        }
        // Bars and labels over things on the board have no root: the topmost widget or panel above them is theirs.
        int used = 0;
        for (int i = 0; i < my.Widgets.Count; i++)
        {
            var widget = my.Widgets[i];
            // A walk from an earlier widget's top has already stamped the others of that tree, so
            // each such tree takes one node.
            if (widget.OrderStamp == my.Stamp)
                continue;
            if (used == my.WorldNodes.Count)
                my.WorldNodes.Add(new PanelNode());
            var node = my.WorldNodes[used++];
            node.Begin(null, null, null, my.Count++);
            my.Nodes.Add(node);
            Visit(my, TopOf(widget), node, null);
        }
        // Without this HasMovedInTree would stay true, and the order would be rebuilt each frame.
        foreach (var widget in my.Widgets)
            widget.MarkTreeSeen();

        my.NodesInOrder.Clear();
        my.NodesInOrder.AddRange(my.Nodes);
        // The sort isn't stable, so the unique tree order settles ties. Nodes itself stays in tree
        // order, parents first.
        my.NodesInOrder.Sort(static (a, b) => a.Level != b.Level ? a.Level.CompareTo(b.Level) : a.TreeOrder.CompareTo(b.TreeOrder));
        my.Anchored.Sort(static (a, b) => a.TreeOrder.CompareTo(b.TreeOrder));
        // The Fades links may have changed, so alphas cached under the old count must expire.
        my.AlphaChanges++;
        Number(my);
    }

    private static void Visit(State my, SceneObject at, PanelNode node, IFading? fades)
    {
        if (!at.ActiveInHierarchy)
            return;
        var components = at.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ClipPanel { Enabled: true, IsDestroyed: false } panel)
                continue;
            panel.Fades = fades;
            fades = panel;
            panel.Node.Begin(panel, node, node.Root, my.Count++);
            node = panel.Node;
            my.Nodes.Add(node);
            break;
        }
        // Widgets on one object don't fade each other: all take the panel or ancestor above, and
        // the last of them fades the children.
        var outer = fades;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not Widget { LayoutPlace: >= 0 } widget)
                continue;
            widget.OrderStamp = my.Stamp;
            widget.TreeOrder = my.Count++;
            widget.Join(node);
            widget.Fades = outer;
            fades = widget;
            node.Widgets.Add(widget);
        }
        var children = at.Children;
        for (int i = 0; i < children.Count; i++)
            Visit(my, children[i], node, fades);
    }

    private static SceneObject TopOf(Widget widget)
    {
        var top = widget.Object;
        // Climbs all the way up, past plain objects between, since a widget may stand higher
        // still.
        for (var at = top.Parent; at is not null; at = at.Parent)
            if (at.Get<Widget>() is { IsActive: true } || at.Get<ClipPanel>() is { IsActive: true })
                top = at;
        return top;
    }

    private static void Number(State my)
    {
        // Each root has its own camera and is numbered separately, so that fewer numbers change.
        foreach (var root in my.Roots)
            Number(my, root, Material.DefaultQueue);
        Number(my, null, Material.DefaultQueue);
    }

    private static void Number(State my, UiRoot? root, int queue)
    {
        foreach (var node in my.NodesInOrder)
        {
            if (node.Root != root)
                continue;
            // Depths 0, 1, 0 in tree order become first, third, second, with numbers 10, 20 and 30
            // above the start.
            node.Widgets.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.TreeOrder.CompareTo(b.TreeOrder));
            foreach (var widget in node.Widgets)
                widget.SetQueue(queue += QueueStep);
        }
    }
}
