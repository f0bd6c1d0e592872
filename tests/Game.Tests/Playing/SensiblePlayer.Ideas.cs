namespace Zuvivi.Tests.Playing;

// Playing a level without its idea: all is as ever, except that the player lacks one ability.
internal sealed partial class SensiblePlayer
{
    private static readonly Dictionary<Ability, CategoryID> mergedKinds = new()
    {
        [Ability.MergeBricks] = CategoryID.StoneBricks,
        [Ability.MergeCoins] = CategoryID.Coins,
        [Ability.MergeEggs] = CategoryID.Eggs,
        [Ability.MergeFlowers] = CategoryID.LifeFlowers,
        [Ability.MergeLanterns] = CategoryID.LifeOrbs,
        [Ability.MergeMushrooms] = CategoryID.Mushrooms,
    };

    // Elves gather by themselves, so what the player doesn't know how to use isn't there at all.
    private static readonly Dictionary<Ability, CategoryID> usedThings = new()
    {
        [Ability.BeatGrumblers] = CategoryID.Grimlings,
        [Ability.GatherFromBushes] = CategoryID.Bushes,
        [Ability.GatherFromElderTrees] = CategoryID.LifeTrees,
        [Ability.GatherFromFruitTrees] = CategoryID.FruitTrees,
        [Ability.GatherFromPrismFlowers] = CategoryID.PrismFlowers,
        [Ability.GatherFromStones] = CategoryID.LivingStones,
        [Ability.LightLamps] = CategoryID.HealingStatues,
        [Ability.OpenBubbles] = CategoryID.LootOrbs,
        [Ability.OpenChests] = CategoryID.TreasureChests,
        [Ability.OpenMysteryEggs] = CategoryID.MysteryEggs,
        [Ability.OpenNests] = CategoryID.Nests,
    };

    // They also attack by themselves, so this never breaks.
    private static readonly Dictionary<Ability, CategoryID> brokenThings = new()
    {
        [Ability.BreakDens] = CategoryID.GrimlingSpawner,
        [Ability.BreakStumps] = CategoryID.DeadTrees,
    };

    public enum Ability
    {
        None,

        /// <summary>Sending elves to a den. Near ones they attack unasked.</summary>
        AttackDens,

        BeatGrumblers,
        BreakDens,
        BreakStumps,
        ChainReactions,

        /// <summary>Clicking grumblers. Near elves and lanterns beat them too.</summary>
        ChaseGrumblers,

        ClickLanterns,

        /// <summary>Completing pairs on land that no essence heals.</summary>
        CompleteSleepingPairs,

        GatherFromBushes,
        GatherFromElderTrees,
        GatherFromFruitTrees,
        GatherFromPrismFlowers,
        GatherFromStones,
        LightLamps,
        MergeBricks,
        MergeCoins,
        MergeEggs,
        MergeElves,
        MergeFives,
        MergeFlowers,
        MergeLanterns,
        MergeMushrooms,

        /// <summary>Merging with what lies on dead land of any kind.</summary>
        MergeOnDeadLand,

        OpenBubbles,
        OpenChests,
        OpenMysteryEggs,
        OpenNests,
        TakeFromWind,
        UseKeys,
        UseSoulEggs,
    }

    /// <summary>The one thing that the player never does.</summary>
    public Ability Lacks { get; init; }

    private bool Knows(Ability ability) => Lacks != ability;

    private bool MayMerge(DrawnObject item) => !(mergedKinds.TryGetValue(Lacks, out var kind) && item.HasCategory(kind));

    private bool MayMergeWith(int partners) => partners < 4 || Knows(Ability.MergeFives);

    private bool MayClick(DrawnObject item) =>
        (Knows(Ability.ClickLanterns) || !item.HasCategory(CategoryID.LifeOrbs))
        && !(usedThings.TryGetValue(Lacks, out var kind) && item.HasCategory(kind));

    private List<DrawnObject> PossiblePartners(DrawnObject item) =>
        DrawnObject.DrawnObjectLists[item.Definition!]!.FindAll(other =>
            (Knows(Ability.MergeOnDeadLand) || !other.Dead)
            && (Knows(Ability.CompleteSleepingPairs) || other.m_metaCell?.Anchor is not { DeathComponent.IsImmune: true })
        );

    private void TakeAwayUnknownThings()
    {
        if (brokenThings.TryGetValue(Lacks, out var lasting))
            DrawnObject.CategoryObjects[lasting]?.ForEach(static item => item.HitPoints.Left = item.Definition!.StartingHP);
        if (Lacks != Ability.TakeFromWind && !usedThings.ContainsKey(Lacks))
            return;
        foreach (
            var item in DrawnObject
                .GetAllDrawnObjects()
                .FindAll(item =>
                    Lacks == Ability.TakeFromWind ? item.Object.Get<Component_WindCarried>().Exists() : item.HasCategory(usedThings[Lacks])
                )
        )
            item.DestroyDrawnObject(DeathReasonID.CheatUsed);
    }
}
