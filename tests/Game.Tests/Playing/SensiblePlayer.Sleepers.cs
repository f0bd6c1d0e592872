namespace Zuvivi.Tests.Playing;

// Pairs that only a merge wakes: the sensible styles see which third is missing, and make that first.
internal sealed partial class SensiblePlayer
{
    /// <summary>The kinds of which two lie side by side on land that ignores essence.</summary>
    private static List<MatchObjectDefinition> SleepingPairs =>
        [
            .. Board
                .DeadCells.Where(static cell => cell is { Fogged: false, DeathComponent.IsImmune: true })
                .Select(static cell => cell.m_occupant.OrNone())
                .OfType<DrawnObject>()
                .Where(static item => item.GetTemplateName != Statue && beside.Any(step => SleepsOn(step(item.m_metaCell!.Anchor!), item)))
                .Select(static item => item.Definition!)
                .Distinct(),
        ];

    /// <summary>Wakes a pair, or merges towards its third.</summary>
    private bool MergeForSleepers(List<List<DrawnObject>> kinds)
    {
        if (!Knows(Ability.CompleteSleepingPairs))
            return false;
        return SleepingPairs.Exists(pair =>
            Towards(pair)
                .Any(kind =>
                    kinds.Find(items => items[0].Definition == kind) is { } found
                    && (WakeByMerging(found) || kind != pair && found.Count >= 3 && BringTogether(found))
                )
        );
    }

    private static bool LeadsToSleepers(MatchObjectDefinition kind) => SleepingPairs.Exists(pair => Towards(pair).Contains(kind));

    /// <summary>The kind itself, then what it is merged from.</summary>
    private static IEnumerable<MatchObjectDefinition> Towards(MatchObjectDefinition kind)
    {
        for (var next = kind; next is not null; next = Smaller(next))
            yield return next;
    }

    private static MatchObjectDefinition? Smaller(MatchObjectDefinition kind) =>
        DrawnObject.DrawnObjectLists.Keys.FirstOrDefault(other =>
            other.MatchRecipe?.m_defaultOutput.m_outputTemplateName == kind.TemplateName
        );

    /// <summary>A pair that waits for this kind, of which none is left.</summary>
    private static bool IsMissingThird(MatchObjectDefinition kind) => SleepingPairs.Contains(kind) && Loose(kind).Count == 0;

    private static bool IsMissingTwig => MatchObjectDefinition.GetDefinition("Bush_1") is { } twig && IsMissingThird(twig);
}
