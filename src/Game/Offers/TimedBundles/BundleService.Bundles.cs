namespace Zuvivi.Offers;

// The built-in table of bundles.
public sealed partial class BundleService
{
    private const int StarterSeconds = 600;
    private const int StarterGems = 250;

    public void AddTimedBundle(
        string id,
        double duration,
        int starsToSpawn,
        List<BundleItem> items,
        BundlePurchaseType purchaseType,
        int gemCost
    ) =>
        Add(
            id,
            BundleType.ENABLE_BY_RULE,
            Sold(id, duration, purchaseType, gemCost),
            new BundleEnableConfig(BundleEnableAction.FALL_FROM_SKY, BundleEnableRuleType.CAMP_STARS, HomeStars, starsToSpawn),
            items
        );

    public void AddManuallyTriggeredBundle(
        string id,
        double duration,
        List<BundleItem> items,
        BundlePurchaseType purchaseType,
        int gemCost
    ) => Add(id, BundleType.ENABLE_BY_RULE, Sold(id, duration, purchaseType, gemCost), new BundleEnableConfig(), items);

    private static BundleConfig Sold(string id, double duration, BundlePurchaseType purchaseType, int gemCost) =>
        new()
        {
            PurchaseType = purchaseType,
            GemCost = gemCost,
            PremiumPackID = id.ToLowerInvariant(),
            InGameItemID = id,
            ExpireSeconds = duration,
        };

    private static BundleItem Item([Names(ContentKind.Item)] string id, int amount = 1) => new(id, BundleItemType.IN_GAME_ITEM, amount);

    private static List<BundleItem> LastChestItems() =>
        [Item("Zuvivi_Ice_0", 3), Item("Zuvivi_Sentinal_Nest"), Item("Zuvivi_Life_2_Root"), Item("Fallen_Star_4")];

    private void constructBundleMap()
    {
        var starter = new BundleConfig
        {
            PurchaseType = BundlePurchaseType.IAP,
            PremiumPackID = TQConsts.BUNDLE__STARTER_PACK,
            ExpireSeconds = StarterSeconds,
            ExpiredBundleId = TQConsts.BUNDLE__STARTER_PACK_EXPIRED_BUNDLE,
        };
        AddStarter(
            TQConsts.BUNDLE__STARTER_PACK_BUNDLE,
            starter,
            [
                Item("Zuvivi_Crimson_Nest", 2),
                Item("GoldStorage_5"),
                Item("Zuvivi_Pegasus_Nest", 3),
                new("Premium_2_Root", BundleItemType.GEM, StarterGems),
            ]
        );
        AddStarter(
            TQConsts.BUNDLE__STARTER_PACK_EXPIRED_BUNDLE,
            new BundleConfig(),
            [Item("Bones 1", 4), Item("NullSkull1"), Item("NullSkull2")]
        );
        if (TolmiraAppConfig.STARTER_PACK_ENABLED)
            AddStarter(
                TQConsts.BUNDLE__STARTER_PACK_GOLDCHEST_BUNDLE,
                new BundleConfig(),
                [Item("Magic_Coin_4_Root"), Item("Zuvivi_Pegasus_0"), Item("Zuvivi_Grass_Chest"), Item("Gold_Vault_1")]
            );

        AddStarChest(
            1,
            1200,
            10,
            100,
            [Item("Dreamflower_5"), Item("Zuvivi_Grass_Nest", 4), Item("Zuvivi_Butterfly_1_Root"), Item("MonsterHouse_4")]
        );
        AddStarChest(
            2,
            3600,
            25,
            250,
            [Item("Green_Tree_4"), Item("Zuvivi_Green_Nest", 6), Item("Zuvivi_Pegasus_1_Root"), Item("ChestOfStones_1")]
        );
        AddStarChest(
            3,
            900,
            40,
            150,
            [Item("PileOfRiches_2"), Item("Zuvivi_Crimson_Nest", 4), Item("Zuvivi_Butterfly_1_Root"), Item("GoldStorage_5")]
        );
        AddStarChest(
            4,
            540,
            62,
            150,
            [Item("Zuvivi_Moon_0", 3), Item("Zuvivi_Rock_Nest", 4), Item("Zuvivi_Pegasus_1_Root"), Item("StoneStorage_5")]
        );
        AddStarChest(
            5,
            2700,
            95,
            250,
            [Item("Zuvivi_Skeleton_0", 3), Item("Zuvivi_Spotted_Nest", 4), Item("Zuvivi_Butterfly_2_Root"), Item("CloudyMountain_1")]
        );
        AddStarChest(
            6,
            7200,
            130,
            150,
            [Item("Zuvivi_Wood_0", 3), Item("Zuvivi_Sharp_Nest", 4), Item("Zuvivi_Pegasus_1_Root"), Item("Idol_Kattryx", 4)]
        );
        AddStarChest(
            7,
            660,
            148,
            300,
            [Item("Zuvivi_Nature_0", 5), Item("Zuvivi_Tribal_Nest", 4), Item("Zuvivi_MidasDuck_2_Root"), Item("Idol_Grimble", 4)]
        );
        AddStarChest(
            8,
            1500,
            176,
            250,
            [Item("Zuvivi_Sun_0", 3), Item("Zuvivi_Cosmos_Nest", 5), Item("Zuvivi_MidasDuck_2_Root"), Item("Mystery_Egg_1_Nest", 3)]
        );
        AddStarChest(9, 12000, 201, 400, LastChestItems());

        AddManuallyTriggeredBundle(TQConsts.BUNDLE__REMOTE_TIMED_BUNDLE_TEST, 120000, LastChestItems(), BundlePurchaseType.GEM, 150);
        AddManuallyTriggeredBundle(
            TQConsts.BUNDLE__BABY_ZUVIVIS_2,
            259200,
            [
                Item("Zuvivi_Terra_1_Root"),
                Item("Zuvivi_Blaze_1_Root"),
                Item("Zuvivi_Zephyr_1_Root"),
                Item("Zuvivi_River_1_Root"),
                Item("Zuvivi_Jungle_1_Root"),
                Item("Zuvivi_Terra_Nest"),
                Item("Zuvivi_Blaze_Nest"),
                Item("Zuvivi_Zephyr_Nest"),
                Item("Zuvivi_River_Nest"),
                Item("Zuvivi_Jungle_Nest"),
            ],
            BundlePurchaseType.IAP,
            0
        );
    }

    private void AddStarter(string id, BundleConfig config, List<BundleItem> items) =>
        Add(id, BundleType.STARTER_BUNDLE, config, new BundleEnableConfig(), items);

    private void AddStarChest(int number, double seconds, int stars, int gems, List<BundleItem> items) =>
        AddTimedBundle(TQConsts.BUNDLE__TIMED_BUNDLE_CHEST_PREFIX + number, seconds, stars, items, BundlePurchaseType.GEM, gems);

    private void Add(string id, BundleType type, BundleConfig config, BundleEnableConfig enableConfig, List<BundleItem> items)
    {
        var bundle = new BundleData
        {
            ID = id.ToLowerInvariant(),
            Type = type,
            Config = config,
            EnableConfig = enableConfig,
        };
        items.ForEach(bundle.AddBundleItem);
        AddBundle(bundle);
    }
}
