using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>Commands that put things on the board, merge them and take them away.</summary>
internal static class BoardCommands
{
    private const int MostPlaced = 500;

    internal enum Clearing
    {
        Items,
        Elves,
        Orbs,
        Work,
    }

    [Command("place", "place Mushroom_3 5: puts so many of an item on free cells near the middle of the view")]
    internal static void Place(string id, int count = 1)
    {
        if (!MatchObjectDefinition.Definitions.TryGetValue(id, out var definition))
            throw new CommandException($"No item is called {id}. \"search\" lists the ids that contain a text.");
        if (count is < 1 or > MostPlaced)
            throw new CommandException($"Place from 1 to {MostPlaced} at a time.");
        var middle = CameraManager.Camera!.Position;
        for (int i = 0; i < count; i++)
        {
            var item = definition.CreateInstance()!;
            item.SetRootPosition(new Vector2(middle.X, middle.Y));
            if (!definition.IsAMonsterDef)
                Globals.SwoopDropToFreeMetaCell_OrShoveIntoOrb(item, wasObjectCreatedThisFrame: true);
        }
    }

    [Command("clear", "clear items: removes the sellable items, or elves, or orbs; \"clear work\" tires all elves")]
    internal static void Clear(Clearing what)
    {
        Action clear = what switch
        {
            Clearing.Items => DebugManager.ClearItems,
            Clearing.Elves => DebugManager.ClearMonsters,
            Clearing.Orbs => DebugManager.ClearLootOrbs,
            _ => DebugManager.ClearAllMonsterCapacity,
        };
        clear();
    }

    [Command("merge", "merge 3 true: merges the whole board in groups of that size; with true also nests and elves")]
    internal static IEnumerator Merge(int size = 3, bool withElves = false)
    {
        if (size < 3)
            throw new CommandException("A merge takes 3 or more.");
        if (withElves)
            MergeItemManager.Instance.MergeTest(size);
        else
            MergeItemManager.Instance.Merge(size);
        while (MergeItemManager.IsRunning)
            yield return null;
    }

    [Command("heal", "heal: brings all dead land outside the fog back to life")]
    internal static void Heal()
    {
        foreach (var cell in Board.Instance!.AllCells.Where(cell => !cell.Fogged).ToArray())
            cell.DeathComponent?.RemoveAllDeathComponents();
    }

    [Command("open", "open D: lifts the fog of every area whose goal is no higher than that one's")]
    internal static IEnumerator Open(FogGroupID last)
    {
        var areas = Board.Instance!.m_fogMap?.FogAreas.Values.Where(area => area.Exists() && area.m_fogGoal is not null).ToList() ?? [];
        if (areas.Find(area => area.m_fogGroup == last)?.m_fogGoal is not { } highest)
            throw new CommandException(
                $"No fog {last} with a goal lies here, only {string.Join(", ", areas.Select(area => area.m_fogGroup))}."
            );
        areas.RemoveAll(area =>
            area.m_fogGoal!.TimesToComplete > highest.TimesToComplete || area.isLeafActivityFog != FogMap.IsLeafActivity(last)
        );
        foreach (var area in areas.OrderBy(area => area.m_fogGoal!.TimesToComplete))
        {
            // The level may have been left while an earlier area lifted.
            if (!area.Exists())
                continue;
            area.m_fogGoal!.isFull = true;
            area.Tapped();
            for (int i = 0; i < 3600 && area.Exists(); i++)
                yield return null;
        }
    }

    [Command("search", "search egg: lists the item ids that contain a text")]
    internal static string Search(string text)
    {
        DebugManager.Instance.searchText = text;
        return string.Join(", ", DebugManager.Instance.SearchTarget());
    }

    [Command("focus", "focus Mushroom_3: moves the camera to such an item")]
    internal static void Focus(string id) => DebugManager.TrySearch(id);

    [Command("count", "count Mushroom_3: tells how many such items are out of the fog")]
    internal static string Count(string id) =>
        $"{DrawnObject.GetAllDrawnObjects().Count(item => item.GetTemplateName == id && !item.InFog && !item.IsIcon)} {id}";

    [Command("selected", "selected: tells the id of the selected item")]
    internal static string Selected() =>
        DebugManager.GetSelectedObjName() ?? DebugManager.GetSelectedDrawnObj()?.GetTemplateName ?? "Nothing is selected.";
}
