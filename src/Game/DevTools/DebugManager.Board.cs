namespace Zuvivi.DevTools;

// Clearing the board, and finding things on it.
public sealed partial class DebugManager
{
    private const int MostSearchResults = 41;

    private readonly List<string> searchResult = [];
    private string inputText = "";

    public string searchText { get; set; } = "";

    private static IEnumerable<DrawnObject> LiveItems => DrawnObject.DrawnObjectLists.Values.SelectMany(items => items);

    /// <summary>The items on living cells, each once.</summary>
    internal static IEnumerable<DrawnObject> Occupants =>
        (Board.Instance?.LivingCells ?? []).Select(cell => cell.m_occupant.OrNone()).OfType<DrawnObject>().Distinct();

    public static bool IsCanSell(DrawnObject? drawnObject) =>
        drawnObject.Exists()
        && drawnObject.IsInASellableState(false)
        && drawnObject.Definition is { } kind
        && !DrawnObject.IsLastOfItsKind(kind);

    public static void ClearItems()
    {
        Destroy(Occupants, IsCanSell);
        Destroy(LiveItems, item => item is { IsTemporary: true, IsIcon: false });
    }

    /// <summary>The last creature stays, so that the camp can go on.</summary>
    public static void ClearMonsters() => Destroy(Monster.Monsters.SkipLast(1), IsCanSell);

    public static void ClearLootOrbs() => Destroy(LiveItems, item => item.Get<LootOrb>().Exists());

    public static void ClearAllMonsterCapacity()
    {
        foreach (var monster in Monster.ActiveMonsters.ToArray())
        {
            monster.m_workCapacityLeft = 0;
            monster.ForceSleep();
        }
    }

    public static string? GetSelectedObjName()
    {
        if (Occupants.FirstOrDefault(item => item.m_selected) is not { m_metaCell.Anchor: { } cell } item)
            return Monster.Monsters.Find(monster => monster.m_selected)?.GetTemplateName;
        Session.Log.Info($"-- CellIndex:{cell.m_xIndex},{cell.m_yIndex}");
        return item.GetTemplateName;
    }

    public static DrawnObject? GetSelectedDrawnObj() =>
        Occupants.Concat(Monster.Monsters).Concat(LiveItems).FirstOrDefault(item => item.m_selected);

    /// <summary>The ids that contain <see cref="searchText"/>.</summary>
    public string[] SearchTarget()
    {
        if (searchText.Length == 0 || Game.Instance is null || inputText == searchText)
            return [.. searchResult];
        searchResult.Clear();
        foreach (var definition in MatchObjectDefinition.Definitions.Values)
        {
            foreach (string name in (string[])[definition.NewName, definition.OldName])
            {
                if (name.Contains(searchText, StringComparison.OrdinalIgnoreCase) && !searchResult.Contains(name))
                    searchResult.Add(name);
            }
            if (searchResult.Count >= MostSearchResults)
                break;
        }
        inputText = searchText;
        return [.. searchResult];
    }

    /// <summary>Moves the camera to the first item of that id.</summary>
    public static void TrySearch(string name)
    {
        if (name.Length == 0 || Game.Instance is null)
            return;
        if (DrawnObject.GetDefObject(name) is [var first, ..])
            CameraManager.Instance?.TryFocusOn(first);
        else
            Toast.ShowTip("UI/Tester/NoItem", InfoTextColorID.Red, TextTypeID.LocKey);
    }

    // Checked one at a time: an item may become the last of a protected category as others are removed.
    private static void Destroy(IEnumerable<DrawnObject> items, Func<DrawnObject, bool> goes)
    {
        foreach (var item in items.ToArray().Where(item => item.Exists() && goes(item)))
            item.DestroySilently();
    }
}
