namespace Zuvivi.Presentation;

public static partial class MasterObjectMover
{
    /// <summary>The dead cell that the player touches.</summary>
    [Pending] public static Cell? DeathCellUnderCursor => null;
    [Pending] public static void DeselectActiveObject(bool calledFromDrawnObjectDeselect) { }
}
