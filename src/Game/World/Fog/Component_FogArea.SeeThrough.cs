using System.Text.Json;

namespace Zuvivi.Worlds;

// At home one area at a time is see-through, so that the player knows what comes next.
public sealed partial class Component_FogArea
{
    private const float SecondsForEachPiece = 0.4f;
    private const int LeastGoalToSeeThrough = 14;
    private const string TransparencyKey = "transparencyFogGroup_Ids";

    /// <summary>The groups that are see-through: one at most.</summary>
    public static List<FogGroupID> transparencyFogGroupIds => Session.Of<SeeThrough>().Groups;

    private static FogGroupID TransparentGroup => transparencyFogGroupIds.FirstOrDefault();

    /// <summary>The camp has loaded: the area that was see-through is so again.</summary>
    public void SetTransparencyFogGroup()
    {
        var map = Board.Instance!.m_fogMap!;
        foreach (var group in LoadTransparentGroups())
            SetFogAlpha(map.FogAreas[group].OrNone() ?? map.GetSmallFogArea(), isDelay: false);
    }

    /// <summary>Makes an area see-through; with a delay, the one that comes after it, when this one has opened.</summary>
    public void SetFogAlpha(Component_FogArea? curFogArea, bool isDelay)
    {
        var board = Board.Instance!;
        float delay = 0;
        var target = curFogArea;
        if (isDelay && curFogArea is not null)
        {
            if (board.IsMainFog(curFogArea) && transparencyFogGroupIds.Count > 0 && TransparentGroup != curFogArea.m_fogGroup)
                return;
            delay = Fog.Count * SecondsForEachPiece;
            var group = m_fogGroup;
            DelayInvoke.DelayDo(() => Board.Instance?.SetTimeBox(group), delay * 2);
            target = board.m_fogMap!.GetNextFogArea(curFogArea);
        }
        if (
            target is null
            || board.IsMainFog(target) && (target.m_fogGoal?.TimesToComplete ?? 0) < LeastGoalToSeeThrough
            || !Game.InAHomeArea
        )
            return;
        UpdateTransparencyFogGroupIds(target.m_fogGroup);
        DelayInvoke.DelayDo(
            () =>
            {
                if (!target.Exists())
                    return;
                foreach (var piece in target.Fog)
                    LetPulse(piece);
                Board.Instance?.LoadFogUnderTemplate(target.m_fogGroup);
            },
            delay
        );
    }

    public static void UpdateTransparencyFogGroupIds(FogGroupID fogGroupID)
    {
        if (FogMap.IsPremiumLand(fogGroupID) || FogMap.IsLeafActivity(fogGroupID))
            return;
        var groups = transparencyFogGroupIds;
        if (groups.Count == 0)
            groups.Add(fogGroupID);
        else
            groups[0] = fogGroupID;
        MyEasySave.Save(TransparencyKey, Json.Write(groups));
    }

    /// <summary>What lay under an area is drawn as usual again, once the fog over it is gone.</summary>
    public void SetDrawnObjectUnderFog(FogGroupID fogGroupID)
    {
        var cells = Board.Instance!.m_fogMap!.GetCellPositionsByFogId(fogGroupID);
        DelayInvoke.DelayDo(
            () =>
            {
                if (Board.Instance is not { } board)
                    return;
                foreach (var (x, y) in cells)
                    if (board.isOccupyCell(x, y) is { } item)
                        board.UnveilItem(item);
            },
            Fog.Count * SecondsForEachPiece
        );
    }

    private static void LetPulse(DrawnObject piece)
    {
        piece.Get<FogCloud>()?.Thin();
        Globals.SetFogAlpha(piece.Object);
        foreach (var child in piece.Object.Children)
            if (child.Active)
                Globals.SetFogAlpha(child);
    }

    // Without a list, or with a damaged one, the smallest area is next.
    private static List<FogGroupID> LoadTransparentGroups()
    {
        List<FogGroupID>? groups = null;
        try
        {
            if (MyEasySave.Load(TransparencyKey) is { Length: > 0 } text)
                groups = Json.Read<List<FogGroupID>>(text);
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, "The see-through fog area can't be read.");
        }
        return groups is { Count: > 0 } ? groups : [FogGroupID.NONE];
    }

    private sealed class SeeThrough
    {
        public readonly List<FogGroupID> Groups = [];
    }
}
