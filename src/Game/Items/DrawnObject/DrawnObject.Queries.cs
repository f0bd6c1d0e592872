using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Queries over the items on the board, for panels.
public partial class DrawnObject
{
    public virtual bool CanBringHome() => _matchState is not (Dying or Death or Icon or DrawOnly) && Definition is { CanTakeHome: true };

    /// <summary>What may come home after a won level: creatures first, then the best.</summary>
    public static List<DrawnObject> GetCanBringHomeList() =>
        [
            .. Owned()
                .Where(static item => item.CanBringHome())
                .OrderByDescending(static item => item.IsAMonster)
                .ThenByDescending(static item => item.Definition!.CreationScore),
        ];

    public virtual bool IsMergeableFromZuviviBookUI() => Verify() && IsInASelectableState(checkTutorial: true);

    public static bool IsTypeMergeableFromZuviviBook(MatchObjectDefinition definition) =>
        definition.IsAMonsterDef || definition.IsEgg && ElvesBreed.Exists(definition.m_locKey_Chain);

    /// <summary>How many merges the book of creatures could make now.</summary>
    public static int CountMergesForZuviviBookPIP()
    {
        int group = Game.PreferZuviviMerge5 ? 5 : 3;
        int sum = 0;
        foreach (var (definition, items) in DrawnObjectLists)
            if (items.Count >= group && IsTypeMergeableFromZuviviBook(definition))
                sum += items.Count(static item => item.IsMergeableFromZuviviBookUI()) / group;
        return sum;
    }

    /// <summary>Shows the player an item of that name, if there is one.</summary>
    public static DrawnObject? TrySearch(string templateName) => templateName.Length == 0 ? null : Show(GetDefObject(templateName));

    public static DrawnObject? TrySearch(CategoryID category) => category == CategoryID.NONE ? null : Show(CategoryObjects[category]);

    private static DrawnObject? Show(List<DrawnObject>? items)
    {
        if (Game.Instance is null)
            return null;
        var found = items?.Find(static item => item.Exists() && !item.InFog && !item.Dead);
        if (found is null)
            Toast.ShowTip("Script/WeekBattlePass_6", InfoTextColorID.Red, TextTypeID.LocKey);
        else
            CameraManager.Instance?.TryFocusOn(found);
        return found;
    }
}
