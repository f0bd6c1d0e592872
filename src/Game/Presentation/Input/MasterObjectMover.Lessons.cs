namespace Zuvivi.Presentation;

// Lessons let only their own items and cells through.
public sealed partial class MasterObjectMover
{
    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    private static bool MaySelect(DrawnObject item) => !Game.InAHomeArea || Lessons.BoardStep?.LetsSelect(item) != false;

    /// <summary>Whether a press may do something while an item is selected.</summary>
    private static bool MayPress() =>
        Lessons.BoardStep is not { HoldsDrags: true } step || step.LetsDropAt(Globals.Vec2(InputManager.MouseFingerPositionWorldSpace));

    private static bool MayDragTo(Vector2 point) =>
        Lessons.HoldsBoard ? Lessons.BoardStep?.LetsDropAt(point) == true : !Lessons.IsBoardLocked;

    /// <summary>Whoever brings a lesson's item to any of its equals means the shown place: the next lesson may need there what comes of it.</summary>
    private static Vector2 PlaceMeantBy(Vector2 point, DrawnObject item) =>
        LessonStage.Instance.WorldMask?.GoalOf(point) is { } goal
        && (item.BroughtFrom ?? item.m_metaCell)?.Contain(Board.Instance!.GetCell(point.X, point.Y)!) != true
            ? goal
            : point;
}
