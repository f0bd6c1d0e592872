/*
 * Decides when eggs are worth merging by fives, and does it. HatchesByFives is the condition for
 * the rest: AwaitsMore tells that a smaller group should wait while a nest of its breed has more,
 * and HatchByFives merges a full group or taps a nest for further eggs.
 */
namespace Zuvivi.Tests.Playing;

// Where a cloud or a star asks for many elves, the sensible styles hatch by fives: five eggs give two elves, three only one.
internal sealed partial class SensiblePlayer
{
    private bool HatchesByFives(bool wantsStars) =>
        Knows(Ability.MergeFives)
        && (
            Fog.Values.Any(static area => area.m_fogGoal is { isFull: false })
            || wantsStars
                && OpenGoals.Any(static goal =>
                    goal
                        is { GoalType: GameActionTypeID.Have, TargetCategory: CategoryID.Zuvivis }
                            or { GoalType: GameActionTypeID.Match5Plus, TargetCategory: CategoryID.ANY }
                )
        );

    private static DrawnObject? FullNest(Predicate<DrawnObject> isWanted) =>
        DrawnObject
            .CategoryObjects[CategoryID.Nests]
            ?.Find(nest =>
                nest is { Dead: false, InFog: false, InTappableState: true, HasTapsAvailable: true, m_metaCell: not null } && isWanted(nest)
            );

    /// <summary>Eggs of which more lie in a nest.</summary>
    private bool AwaitsMore(List<DrawnObject> eggs, bool wantsStars) =>
        eggs.Count < 5
        && eggs[0].Definition!.IsEgg
        && HatchesByFives(wantsStars)
        && FullNest(nest => BreedOf(nest) == BreedOf(eggs[0])).Exists();

    private bool HatchByFives(List<List<DrawnObject>> kinds, bool wantsStars)
    {
        if (!HatchesByFives(wantsStars))
            return false;
        // A merge comes before a new tap, as it needs no room for more eggs. True means that one
        // action was taken.
        if (kinds.Exists(items => items.Count >= 5 && items[0].Definition!.IsEgg && MergeMany(items, 5, static _ => false)))
            return true;
        if (Room < 3 || FullNest(MayClick) is not { } nest)
            return false;
        Tap(nest);
        return true;
    }

    /// <summary>
    /// Cuts the name at its last underscore, so "A_B_1" and "A_B_2" both give "A_B". A name without
    /// one would throw.
    /// </summary>
    private static string BreedOf(DrawnObject item) => item.GetTemplateName[..item.GetTemplateName.LastIndexOf('_')];
}
