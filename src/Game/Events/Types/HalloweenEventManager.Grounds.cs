/*
 * Opens hidden grounds of the Halloween level once enough cells are living. UpdateStatePerSecond
 * checks that the event is being played, UpdateGroundState picks the next ground due, and
 * LoadCells brings it in over many frames. The recorded unlock state keeps a ground from being
 * started twice, and isLoadingGroud lets one routine at a time place cells.
 */
using System.Collections;

namespace Zuvivi.Events;

// The hidden grounds, which appear one after the other as the number of living cells grows.
public sealed partial class HalloweenEventManager
{
    private const float QueueWait = 2;
    private const float CameraWait = 3;

    private bool isLoadingGroud;

    public void UpdateStatePerSecond()
    {
        if (IsRunning() && Game.InAnEventArea && !Game.IsSimulationPaused && IsInEvent())
            UpdateGroundState();
    }

    public void UpdateGroundState()
    {
        if (Board.Instance is not { } board)
            return;
        foreach (var (ground, threshold) in EventTypeUtil.Setting<Dictionary<string, int>>(eventName, "halloweenGroundUnlockSetting"))
        {
            // The threshold must be exceeded: a setting of 40 opens the ground at 41 living cells.
            if (threshold >= board.LivingCells.Count || EventRecorder.GetKXEventGroundUnlockState(eventName, ground))
                continue;
            SceneAttachment.StartRoutine(LoadCells(ground));
            // One ground per call; another that is due waits for a later check.
            return;
        }
    }

    /// <summary>Brings a ground onto the board. If the level is left meanwhile, the rest comes with its next load.</summary>
    public IEnumerator LoadCells(string ground)
    {
        // Recorded before any wait, so the next check passes over this ground.
        EventRecorder.SetKXEventGroundUnlockState(eventName, ground, true);
        if (Board.Instance is not { m_mapData: { } map } board)
            yield break;
        // Kept from before the first wait, so that IsLeft can notice a change of level.
        var level = Game.CurrentLevel;
        while (isLoadingGroud && !IsLeft())
            yield return Wait.Seconds(QueueWait);
        if (IsLeft())
            yield break;

        // A routine that ends early has left the level, and the next entry clears the flag.
        isLoadingGroud = true;
        var places = (
            from x in Enumerable.Range(0, board.m_widthInCells)
            from y in Enumerable.Range(0, board.m_heightInCells)
            where map.Flag[x][y]?.flag == ground
            select (X: x, Y: y)
        ).ToList();
        if (
            EventTypeUtil
                .Setting<Dictionary<string, string>>(eventName, "halloweenEventLoadCellTomeTips")
                .TryGetValue(ground, out string? tip)
        )
            TomeTip.ShowDialog(tip);
        // Average throws on an empty list, and without cells there is nowhere to point the camera.
        if (places.Count > 0)
        {
            var middle = Board.MapGridToWorld(
                places.Average(static place => (float)place.X),
                places.Average(static place => (float)place.Y)
            );
            EventTypeUtil.MoveCamera(new Vector3(middle, 0), CameraSize, CameraSeconds);
            yield return Wait.Seconds(CameraWait);
        }
        foreach (var (x, y) in places)
        {
            // Asked again for each cell, as the level can be left during the one-frame pause.
            if (IsLeft())
                yield break;
            board.LoadUnlockGround(x, y);
            yield return null;
        }
        if (IsLeft())
            yield break;
        board.ReLockInBounds();
        isLoadingGroud = false;

        bool IsLeft() => Game.IsChangingScenes || Game.CurrentLevel != level;
    }
}
