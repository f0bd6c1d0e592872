namespace Zuvivi.Worlds;

// The fog of the maple-leaf activity opens one area after the other.
public sealed partial class FogMap
{
    public const FogGroupID LeafActivityStartFogGroupID = FogGroupID.MF1;
    public const FogGroupID LeafActivityEndFogGroupID = FogGroupID.MF70;

    /// <summary>The activity's areas on the board made last.</summary>
    public static Dictionary<FogGroupID, Component_FogArea> LeafActivityCurFogAreas => My.LeafActivityCurFogAreas;

    /// <summary>Their groups in the order in which they open.</summary>
    public static List<FogGroupID> LeafActivityCurFogGroupIDList => My.LeafActivityCurFogGroupIDList;

    private static State My => Session.Of<State>();

    public static FogGroupID GetLeafActivityCurFirstFogGroupID() => LeafActivityCurFogGroupIDList.FirstOrDefault();

    public static Component_FogArea? GetLeafActivityFogArea(FogGroupID group) => LeafActivityCurFogAreas.GetValueOrDefault(group).OrNone();

    /// <summary>The area that fills now; the last one when all are full.</summary>
    public static Component_FogArea? GetLeafActivityCurFirstFogArea()
    {
        foreach (var group in LeafActivityCurFogGroupIDList)
            if (GetLeafActivityFogArea(group) is { m_fogGoal: { isFull: false } } area)
                return area;
        return GetLeafActivityCurLastFogArea();
    }

    /// <summary>What was spent on areas whose fog is still lifting. A save gives it back, since it holds those areas as closed.</summary>
    public static int LeafPointsOfOpeningAreas() =>
        LeafActivityCurFogAreas
            .Values.Where(static area =>
                area.Exists() && area.isInCompletionPhase && Board.Instance?.m_fogMap?.GetCellPositionsByFogId(area.m_fogGroup).Count > 0
            )
            .Sum(static area => area.m_fogGoal?.TimesToComplete ?? 0);

    public static Component_FogArea? GetLeafActivityCurLastFogArea() =>
        LeafActivityCurFogGroupIDList is [.., var last] ? GetLeafActivityFogArea(last) : null;

    /// <summary>How many areas of the activity are open.</summary>
    public static int GetLeafMapUnlockedCellCount() =>
        (LeafActivityCurFogGroupIDList is [var first, ..] ? first : LeafActivityEndFogGroupID + 1) - LeafActivityStartFogGroupID;

    private sealed class State
    {
        public readonly Dictionary<FogGroupID, Component_FogArea> LeafActivityCurFogAreas = [];
        public readonly List<FogGroupID> LeafActivityCurFogGroupIDList = [];
        public readonly HashSet<(int X, int Y)> premiumCellPosition = [];
    }
}
