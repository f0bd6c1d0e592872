namespace Zuvivi.Tools.Contents;

/// <summary>The custom calls that a table can name.</summary>
internal static class CallNames
{
    public static HashSet<string> Tap { get; } =
        Names(
            "CustomCall_",
            """
            CornTapped DirectUpgrade EggNestTapped ElfInfinityEnergy EmblemTapped EnergyTapped EventCurrencyTapped EventShipCurrencyTapped
            FlyADTapped FogAreaTapped FogAreaTapped_CloudDungeon GiftChestOrbTapped HalloweenPointItemTapped InfiniteEnergy JeweledEggTapped
            KeyTapped_CloudDungeon LeafBuildTapped LeafPointTapped LevelNumPackage MassifAutoChooseChest MonsterHomeTapped MysteryEggTapped
            NeighborHealerActivate OnDailyChestPlinthTapped OnTapAlarmBonus OnTapZeviShip PointsTapped PortalFogTapped PremiumTapped
            ProgressionDupeDialogOpen ProgressionDupePurchasedTap ScorePuzzle_Generator ShakeCamera StarterPackDialogOpen
            StarterPackGoldChestOpen StoneTapped TapCardBox TapMonument TapTemporaryObject TimeChestOpen TimedBundleDialogOpen TomeTipTapped
            WitchHouseTapped
            """
        );

    public static HashSet<string> Created { get; } =
        Names(
            "Created_",
            """
            CurrencyStorage EnemyNexus_Grimling1 EnemyNexus_Grimling2 EnemyNexus_Grimling3 EnemyNexus_Grimling4 EnemyNexus_Grimling5
            EnemyNexus_Grimling6 EnemyNexus_Grimling7 EnemyNexus_Grimling8 EnemyNexus_Grimling9 EnemyNexus_Grimling10
            GoldChest_SetCustomLootContents GoldVault_SetCustomLootContents Home PlayFireworks_1 ProgressionDupe_Case
            ProgressionDupe_Case_Purchased TimeBundleChest TimeChest TimeChoiceChest ZuviviGrass_1_Root ZuviviPortal_Defender
            ZuviviPortal_Harvester ZuviviPortal_Random ZuviviPortal_Trophy ZuviviPortal_Zoomer
            """
        );

    public static HashSet<string> Destroyed { get; } = ["Destroyed_CurrencyStorage", "Destroyed_MonsterHome"];

    public static HashSet<string> Neighbour { get; } = ["NeighborHealerActivate"];

    private static HashSet<string> Names(string start, string names) =>
        [.. names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(name => start + name)];
}
