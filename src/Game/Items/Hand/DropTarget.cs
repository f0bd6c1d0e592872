namespace Zuvivi.Items;

/// <summary>What a creature in the hand would be sent to if it were let go: it has a blue frame, and a text says what would happen.</summary>
public static class DropTarget
{
    private static State My => Session.Of<State>();

    /// <summary>The one that is shown now.</summary>
    public static DrawnObject? Shown => My.Target.OrNone();

    public static SceneObject? Frame => My.Frame.OrNone();

    /// <summary>What lies under the finger and can be worked on, or else what lies under the item itself.</summary>
    public static DrawnObject? Of(DrawnObject item)
    {
        if (
            Under(Globals.Vec2(InputManager.MouseFingerPositionWorldSpace), item) is { } underFinger
            && underFinger.HasActionsAvailable(AutonomyLevelID.UserDirected)
        )
            return underFinger;
        return Under(item.Position2D + Globals.Vec2(item.m_originalPosition * item.m_restingScale), item);
    }

    public static void Show(DrawnObject target, string text, bool hideInfo)
    {
        var my = My;
        string template = target.Marks.BlueFrame;
        if (my.Frame.OrNone() is { } shown && shown.Name != template)
        {
            shown.Destroy();
            my.Frame = null;
        }
        if (!my.Frame.Exists() && Globals.CreateFromTemplateAt(template, target.Position3D) is { } made)
        {
            made.Name = template;
            my.Frame = made;
        }
        if (my.Frame.OrNone() is { } frame)
        {
            frame.SetActive(true);
            frame.Position = target.Position3D;
        }
        my.Target = target;
        if (hideInfo)
            InLevel_UIEventHandler.HideDropTargetInfo();
        else
            InLevel_UIEventHandler.ShowDropTargetInfo(target.PositionTopCenter, text);
    }

    public static void Hide()
    {
        My.Frame.OrNone()?.SetActive(false);
        My.Target = null;
        InLevel_UIEventHandler.HideDropTargetInfo();
    }

    /// <summary>An item dies, and nothing can be sent to it any more.</summary>
    public static void Forget(DrawnObject item)
    {
        if (My.Target == item)
            Hide();
    }

    private static DrawnObject? Under(Vector2 point, DrawnObject dragged) =>
        Globals.GetObjectsUnderWorldPoint(point.X, point.Y).Find(item => item != dragged && !item.IsCreatureOrItsParcel && item.Exists())
        ?? (Board.Instance?.GetCell(point.X, point.Y) is { Fogged: false } cell ? cell.m_occupant.OrNone() : null);

    private sealed class State
    {
        public SceneObject? Frame;
        public DrawnObject? Target;
    }
}
