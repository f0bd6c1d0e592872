namespace Zuvivi.Hud;

/// <summary>Rolls what a won level offers to take home.</summary>
public sealed class BringHomeOffer
{
    private const int TutorialLevelIndex = 7;

    private readonly List<BringHomeEntry> entries = [];
    private readonly LevelData level;
    private readonly int allowed;
    private readonly int freeLimit;
    private readonly bool isTutorial;
    private int offerCount;
    private int freeCount;

    private BringHomeOffer(LevelData level, int allowed) =>
        (this.level, this.allowed, freeLimit, isTutorial) = (
            level,
            allowed,
            level.MaxFreeLoot < 0 ? int.MaxValue : level.MaxFreeLoot,
            IsTutorial(level)
        );

    private static Tuning Chances => Tuning.Current;

    /// <summary>The menu is explained in this level, and its egg is free.</summary>
    public static bool IsTutorial(LevelData level) => level.levelIdxForTutor == TutorialLevelIndex && !Milestone.TakingHome.IsReached();

    /// <summary>Whether a win of this level lets the player choose.</summary>
    public static bool IsMadeBy(LevelData level) =>
        !level.IsChallenge && level.HasPickAndChooseRewards && LevelDataManager.UnlockedRewardsYet();

    /// <param name="allowed">How many counted offers there may be.</param>
    /// <param name="boardItems">The live items that may go home, the best first.</param>
    public static List<BringHomeEntry> Roll(LevelData level, int allowed, List<DrawnObject> boardItems)
    {
        if (allowed < 1)
        {
            GuiManager.ErrorMessage(
                $"Trying to add rewards to Take Home menu, but the level says it has a max of: {allowed}. We shouldn't have gotten here."
            );
            return [];
        }
        var offer = new BringHomeOffer(level, allowed);
        if (RollVictoryChest(level) is { } victoryChest)
            offer.entries.Add(new(victoryChest, false, IsCollected: VictoryChestManager.IsThereFreeSpace()));
        offer.AddEgg();
        if (!offer.isTutorial && level.PremiumReward is { } premium && Globals.Chance(level.PremiumRewardChance))
            offer.entries.Add(new(premium, false));
        offer.AddNestChest();
        foreach (var item in boardItems.Where(IsForced).Reverse())
            offer.entries.Add(new(item.Definition!, offer.isTutorial || item.Definition!.TakeHomeCost == 0, Item: item));
        offer.AddCoinsRewardsAndNests();
        if (offer.offerCount < allowed && !level.CreationLootDisabled)
            offer.AddBoardItems(boardItems.FindAll(static item => !IsForced(item)));
        return offer.entries;
    }

    private static MatchObjectDefinition? RollVictoryChest(LevelData level)
    {
        if (!VictoryChestManager.FeatureIsActive() || !level.HasTimedChests)
            return null;
        var chests = Globals.Chance(Chances.k_rareEggChance) ? level.TimedChests_BigSize! : level.TimedChests_BasicSize!;
        return MatchObjectDefinition.GetDefinition(chests[VictoryChestManager.GetCurrentTierIndex()]);
    }

    private static bool IsForced(DrawnObject item) => item.Definition!.ForceIntoTakeHomeList;

    private MatchObjectDefinition? RollEgg() =>
        Globals.Chance(Chances.k_rareEggChance) ? level.RareRewardEgg ?? level.FreeRewardEgg : level.FreeRewardEgg;

    private void AddEgg()
    {
        bool isFree =
            isTutorial
            || freeLimit > 0
                && Globals.Chance(
                    TolmiraAppConfig.RETENTION_CHESTS_ENABLED
                        ? Chances.k_pickAndChoose_BasicEggIsFreeChance_VictoryChest
                        : Chances.k_pickAndChoose_BasicEggIsFreeChance
                );
        if (
            (isFree || Globals.Chance(Chances.k_pickAndChoose_ChanceOfBasicEggIfNotFree))
            && (isTutorial ? level.FreeRewardEgg : RollEgg()) is { } egg
        )
            AddCounted(new(egg, isFree));
    }

    private void AddNestChest()
    {
        if (
            !Globals.Chance(Chances.k_chanceOfFreeEggChest)
            || RollEgg() is not { } egg
            || DrawnObject.GetCampZuviviPower() < egg.LEVEL_EGG_Proxy_MinZuviviPower
        )
            return;
        var chest = Globals.Chance(Chances.k_chanceOfFreeEggVaultInsteadOfChest)
            ? EggNestChestMap.TryGetVaultDefinition(egg.TemplateName)
            : EggNestChestMap.TryGetChestDefinition(egg.TemplateName);
        if (chest is not null)
            entries.Add(new(chest, true));
    }

    private void AddCoinsRewardsAndNests()
    {
        if (freeCount < freeLimit && offerCount < allowed && level.FreeCoin1 is { } coin)
            AddCounted(new(coin, true, level.FreeCoin_CountRange?.Random() ?? 1));

        // Nests take their places before the free rewards, and are listed after them.
        var nests = new List<BringHomeEntry>();
        foreach (
            var (nest, chance) in new[]
            {
                (level.ExaltedReward_Nest, Chances.k_pickAndChoose_ExaltedNestChance),
                (level.EliteReward_Nest, Chances.k_pickAndChoose_EliteNestChance),
            }
        )
        {
            if (isTutorial || offerCount >= allowed || nest is null || !Globals.Chance(chance))
                continue;
            nests.Add(new(nest, false));
            offerCount++;
        }

        bool hasSecond = Globals.RandomInt(1, 2) == 2;
        AddFreeReward(level.FreeReward_Chance1);
        if (hasSecond)
            AddFreeReward(level.FreeReward_Chance2);
        entries.AddRange(nests);
    }

    private void AddFreeReward(MatchObjectDefinition? reward)
    {
        if (freeCount >= freeLimit || offerCount >= allowed - 1 || reward is null)
            return;
        int count = LevelData.k_countRangePerNormalFreeItem?.Random() ?? 1;
        AddCounted(new(reward, true, count > 2 && Globals.CoinFlip() ? 2 : count));
    }

    private void AddBoardItems(List<DrawnObject> items)
    {
        var creatures = new List<DrawnObject>();
        while (items.Count > allowed - offerCount)
            if (Globals.RemoveRandomElement(items) is { IsAMonster: true } creature)
                creatures.Add(creature);
        if (creatures.Count > 0)
            items.Insert(0, Globals.RandomElement(creatures)!);
        entries.AddRange(items.Select(static item => new BringHomeEntry(item.Definition!, false, Item: item)));
    }

    private void AddCounted(BringHomeEntry entry)
    {
        entries.Add(entry);
        offerCount++;
        freeCount += entry.IsFree ? 1 : 0;
    }
}
