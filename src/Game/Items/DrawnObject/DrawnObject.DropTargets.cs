namespace Zuvivi.Items;

// The targets that a dragged creature can be dropped on.
public partial class DrawnObject
{
    /// <summary>What lies under the finger and can be worked on, or else what lies under the item itself.</summary>
    public DrawnObject? GetDropTarget()
    {
        if (GetDropTargetUnder(Globals.Vec2(InputManager.MouseFingerPositionWorldSpace)) is { } underFinger
            && underFinger.HasActionsAvailable(AutonomyLevelID.UserDirected))
            return underFinger;
        return GetDropTargetUnder(Position2D + Globals.Vec2(m_originalPosition * m_restingScale));
    }

    public void CheckForDropOnMonsterActionTarget(bool showFeedbackText)
    {
        if (IsAMonster && _matchState == MatchStateID.Idle && GetDropTarget() is { } target)
            DroppedOnPotentialActionObject(target, showFeedbackText);
    }

    /// <summary>Shows what would happen on a target. True when something would.</summary>
    public virtual bool UpdateDragTargetFeedback(DrawnObject? target) => false;

    public virtual void DroppedOnPotentialActionObject(DrawnObject target, bool showText)
    {
    }

    public void ShowDropTargetHighlight(DrawnObject target, string text, bool hideInfo)
    {
        string template = target.GetBlueHighlightTemplateName();
        if (s_dropTargetHighlight.OrNone() is { } shown && shown.Name != template)
        {
            shown.Destroy();
            s_dropTargetHighlight = null;
        }
        if (!s_dropTargetHighlight.Exists() && Globals.CreateFromTemplateAt(template, target.Position3D) is { } made)
        {
            made.Name = template;
            s_dropTargetHighlight = made;
        }
        s_dropTargetHighlight.OrNone()?.SetActive(true);
        if (s_dropTargetHighlight.Exists())
            s_dropTargetHighlight.Position = target.Position3D;
        s_dropTargetMostRecentTarget = target;
        if (hideInfo)
            InLevel_UIEventHandler.HideDropTargetInfo();
        else
            InLevel_UIEventHandler.ShowDropTargetInfo(target.PositionTopCenter, text);
    }

    public void HideDropTargetHighlightAndInfo()
    {
        s_dropTargetHighlight.OrNone()?.SetActive(false);
        s_dropTargetMostRecentTarget = null;
        InLevel_UIEventHandler.HideDropTargetInfo();
    }

    private DrawnObject? GetDropTargetUnder(Vector2 point) =>
        Globals.GetObjectsUnderWorldPoint(point.X, point.Y).Find(item => item != this && !item.IsAMonster && item.Exists())
        ?? (Board.Instance?.GetCell(point.X, point.Y) is { Fogged: false } cell ? cell.m_occupant.OrNone() : null);
}
