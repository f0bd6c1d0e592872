/*
 * Reads the item sheets into definitions, a limited number of rows per call. `LoadMatchObjectDefs`
 * keeps its place between calls, makes a definition from each row that names a template, has
 * `LoadRowBaseData` fill it, and then registers it by name and code. The `Read` methods each take
 * one group of columns, and `ReadIdentity` has to come first because the others use the template
 * name. Loading a row also reaches beyond the definition: it joins its discovery chain, and its
 * hook names are resolved through `CustomCalls`. Columns that only some sheets have go through
 * `Take`, which leaves the default in place when they are absent.
 */
namespace Zuvivi.Items;

// The item sheets. Those of creatures and enemies begin with the same columns.
public partial class MatchObjectDefinition
{
    /// <summary>
    /// Rows per call of `LoadMatchObjectDefs`. Rows without a template count too.
    /// </summary>
    public const int k_rowsToLoadPerFrame = 5000;

    private const int SecondsInHour = 3600;

    /// <summary>
    /// These references stay null when the row names no such table. `ReadLifeAndDeath` and
    /// `ReadHarvest` use that to skip the columns that depend on them.
    /// </summary>
    private LootTableRef? breaksInto;
    private LootTableRef? harvestLoot;
    private LootTableRef? deathLoot;
    private LootTableRef? levelWinLoot;
    private LootTableRef? chainBonusLoot;
    private LootTableRef? defeatedLoot1;
    private LootTableRef? defeatedLoot2;
    private AudioClipRef? appearSound;
    private AudioClipBundleRef? destroyedSound;
    private TemplateRef? template;
    private TemplateRef? winProxy;

    public static IReadOnlyList<string> k_DataResourceFileNames { get; } = ["Object_Definitions", "Object_Definitions_Event"];

    /// <summary>A step of the data load: reads rows until there are none, or enough for one frame.</summary>
    public static void LoadMatchObjectDefs(ref DataLoadStateID loadState, ref float fraction)
    {
        var my = My;
        // A null database means that loading hasn't begun. `CleanUpAfterLoad` sets it back to
        // null, so it must wait until all rows are read.
        if (my.matchDataDB is null)
        {
            // Rows name what they shoot.
            ProjectileDefinition.LoadProjectileDefinitions();
            my.matchDataDB = new ExcelTextDatabase([.. k_DataResourceFileNames]);
        }
        var rows = my.matchDataDB.Rows;
        // The row index outlives the call, so the next one goes on where this one stopped.
        for (int left = k_rowsToLoadPerFrame; left > 0 && my.currentLoadRow < rows.Count; left--)
        {
            // The index moves on before the row is checked; otherwise a skipped row would be read
            // again and again.
            var row = rows[my.currentLoadRow++];
            if (!row["Template"].HasValue)
                continue;
            var definition = new MatchObjectDefinition();
            definition.LoadRowBaseData(row);
            // Comes after the row is read, since the dictionary keys are the template name and the
            // code from it.
            AddDefinitionToDictionary(definition);
            MarketUtils.AddMarket(definition);
        }
        // With 12000 rows the first two calls end at 5000 and 10000 and ask for more; the third
        // reaches the end and reports that all is loaded.
        loadState = my.currentLoadRow < rows.Count ? DataLoadStateID.MoreDataToLoad : DataLoadStateID.AllDataLoaded;
        // The share of rows passed: 5000 of 12000 gives about 0.42. Sheets without rows count as
        // complete, which also avoids dividing by zero.
        fraction = rows.Count > 0 ? (float)my.currentLoadRow / rows.Count : 1;
    }

    /// <summary>The sheets aren't needed once all data is there.</summary>
    public static void CleanUpAfterLoad() => My.matchDataDB = null;

    /// <summary>Registers a definition. The first one of a name or code wins.</summary>
    public static void AddDefinitionToDictionary(MatchObjectDefinition definition)
    {
        // A second definition of the same name is reported and dropped here, before its code can
        // be registered.
        if (Definitions.ContainsKey(definition.TemplateName))
        {
            GuiManager.ErrorMessage($"Two item definitions have the same template name: {definition.TemplateName}");
            return;
        }
        Definitions.Add(definition.TemplateName, definition);
        // With a code that is taken, the definition stays available by its name, but the code
        // keeps leading to the earlier item.
        if (!ObjCodeDict.TryAdd(definition.Code, definition.TemplateName))
            GuiManager.ErrorMessage(
                $"The item {definition.TemplateName} has the code {definition.Code} of {ObjCodeDict[definition.Code]}."
            );
    }

    /// <summary>Fills the definition from its row.</summary>
    public void LoadRowBaseData(ExcelRow row)
    {
        // Sets the template name, which later steps use in their messages and the recipe lookup
        // needs as its key. It also reads the atlas value, which `ReadTexts` may then replace.
        ReadIdentity(row);
        ReadTexts(row);
        ReadHand(row);
        ReadTaps(row);
        ReadMoney(row);
        ReadEvents(row);
        ReadLifeAndDeath(row);
        ReadHarvest(row);
        // Looked up by template name, so it can't come before `ReadIdentity`.
        MatchRecipe = MatchRecipe.MatchRecipes[TemplateName];
    }

    private void ReadIdentity(ExcelRow row)
    {
        Code = row["Code"];
        TemplateName = row["Template"];
        ItemLevel = row["iLvl"];
        Strength = row["Strength"];
        Saves = row["Saves"];
        VisibleLevel = row["Visible Level"];
        CollectionBookSortOrder = row["Sort Order"];
        ZuviviPower = row["Zuvivi Power"];
        CreationScore = row["Creation Score"];
        Take(row, "Uses Dynamic Strength", cell => UsesDynamicStrength = cell);
        Take(row, "Can Spawn Directly", cell => CanSpawnDirectly = cell);
        Take(row, "Float Register 2", cell => FloatRegister2 = cell);
        Take(row, "Float Register 3", cell => FloatRegister3 = cell);
        if (row["Categories"].StringArray() is { } names)
            ParseCategories([.. names]);
        // An empty cell means one tile, so an item without a stated size takes up 1 by 1.
        WidthInTiles = row["W"] is { HasValue: true } width ? width : 1;
        HeightInTiles = row["H"] is { HasValue: true } height ? height : 1;
        ZPush = row["ZPush"];
        // Sets both the ID and the rarity it leads to in one go, so they can't differ. An empty
        // cell leaves both at their defaults.
        if (row["Rarity"] is { HasValue: true } rarity)
            Rarity = Rarity.Rarities[Rareness = rarity.Enum<RarityID>()];
        IsEgg = row["Is Egg"];
        Take(row, "Sway", cell => Sway = cell);
        Take(row, "Is Soul Egg", cell => IsSoulEgg = cell);
        IsDeadThing = row["Is Dead"];
        Take(row, "Chain Tag", cell => m_chain_tag = cell);
        Take(row, "Atlas Integral", cell => CollectedIntegral = cell);
        Take(row, "InElfManual", cell => InElfManual = cell);
        DiscoveryRewardLevel = row["Disc Reward Level"];
        // One check stands for the whole group: a sheet with this column is expected to have the
        // two columns for tier 2 and minimum power as well.
        if (row.HasColumn("Level Egg Home Proxy"))
        {
            LEVEL_EGG_HomeProxy = row["Level Egg Home Proxy"];
            LEVEL_EGG_HomeProxy_Tier2 = row["LEHP_T2"];
            // The power from the sheet is scaled before it is rounded. `MathF.Round` takes halves
            // to the even number, so a product of 2.5 gives 2 and one of 3.5 gives 4.
            LEVEL_EGG_Proxy_MinZuviviPower = (int)
                MathF.Round(row["Egg Proxy - Min DP"].Float() * TolmiraAppConfig.LOCKED_CHEST_APPEARANCE_MULTIPLIER);
        }
    }

    private void ReadTexts(ExcelRow row)
    {
        m_locKey_Name = row["Key - Name"];
        // Translated once during the load, so the language data must be there before the item
        // sheets are read.
        EnglishName = LanguageManager.GetEnglish(m_locKey_Name);
        m_locKey_NamePlural = row["Key - Name - Plural"];
        m_locKey_Description = row["Key - Desc"];
        m_locKey_Chain = row["Key - Chain"];
        type_Chain = row["Key - Type"];
        order_Chain = row["key - Order"];
        m_locKey_Action = row["Key - Action"];
        m_locKey_Text2 = row["Key - Text2"];
        // The chain key alone decides whether the item belongs to a chain. Without it the method
        // ends early, and position, chain and prediscovery keep their defaults.
        HasChain = m_locKey_Chain.Length > 0;
        if (!HasChain)
            return;
        EnglishChainName = LanguageManager.GetEnglish(m_locKey_Chain);
        ChainPosition = row["Chain Order"];
        // An item is worth its place in the chain, unless the table says otherwise.
        if (!row.HasColumnAndHasValue("Atlas Integral"))
            CollectedIntegral = ChainPosition;
        // Must follow the assignments of `HasChain`, `EnglishChainName` and `ChainPosition`,
        // because `AddToChain` reads all three from this object.
        ChainObj = DiscoveryChain.AddToChain(this);
        // Sets the settled state, not the newly discovered one. `IsDiscoveredBreed` therefore
        // doesn't count an egg that is known from the start. Items outside a chain never get here.
        if (row["Prediscovered?"])
            m_discoveryState = DiscoveryItemStateID.Discovered;
    }

    private void ReadHand(ExcelRow row)
    {
        Draggable = row["Can Drag"];
        Selectable = row["Can Select"];
        HideInfoAndHighlight = row["Hide Selection Info and Highlight"];
        // Keeps the rule that whatever can be dragged can also be selected: the row is reported,
        // and the item becomes selectable.
        if (Draggable && !Selectable)
        {
            GuiManager.ErrorMessage(
                $"Object {TemplateName} is set to be draggable but not selectable. This makes no sense."
                    + " Temporarily letting it be selectable. Please fix the definition."
            );
            Selectable = true;
        }
        Selected_GameTip = row["On Selected: Game Tip"];
        // The column says the opposite of the property: an item that is off the grid needs no
        // cell.
        Take(row, "Off-Grid", cell => RequiresCellPlacement = !cell.Bool());
        Take(row, "Allow Drop Far Out Of Bounds", cell => CanDropFarOutOfBounds = cell);
        // Relies on both values read just above. It only reports the contradiction and changes
        // neither of them.
        if (CanDropFarOutOfBounds && RequiresCellPlacement)
            GuiManager.ErrorMessage($"Object {TemplateName} has CanDropFarOutOfBounds set true, but it isn't an off-grid object.");
        Take(row, "On Creation: Keep At Birth Point", cell => KeepAtBirthPoint = cell);
        Take(row, "On Created by Other Object: Spawn at Root", cell => SpawnAtSpawnersRoot = cell);
        Take(row, "Tap Confirm?", cell => ConfirmOnTap = cell);
        Take(row, "Tap Arrow?", cell => ShowTapArrowBeforeFirstTap = cell);
        Take(row, "UI?", cell => IsUIKindOfObject = cell);
    }

    private void ReadTaps(ExcelRow row)
    {
        TapBehavior = OnTapBehaviorDefinition.CreateIfHasBehaviors(row);
        // Gets the tap behaviour that was just made, so it has to follow that assignment.
        EnhancedChestValueAB.TryToEnhanceLootFor(this, TapBehavior);
        // Without a range in the cell, the default number of taps stays.
        NumTaps = row["On Tap: Num Taps"].RangeI() ?? NumTaps;
        // A maximum below 1 means no limit: a range of 0 to 0 is endless, 1 to 3 isn't.
        InfiniteTaps = NumTaps.Max < 1;
        Take(row, "On Tap: Gem Cost", cell => OnTapGemCost = cell);
        // This one cell decides whether the item gets a spawn definition at all; the definition
        // then reads the row by itself.
        if (row["Loot Spawn Nearby"].HasValue)
            SpawnDefinition = new SpawnBehaviorDefinition(row);
    }

    private void ReadMoney(ExcelRow row)
    {
        // An empty cell leaves all three values at their defaults. A cost of 0 still allows the
        // item to be taken home, while a negative one forbids it.
        if (row["Bring Home Cost"] is { HasValue: true } homeCost)
        {
            TakeHomeCost = homeCost;
            CanTakeHome = TakeHomeCost >= 0;
            ForceIntoTakeHomeList = row["Force Home?"];
        }
        if (row["Win Proxy"] is { HasValue: true } proxy)
            winProxy = new TemplateRef(proxy);
        // The event price, the confirmation and the protection of the last item in a category are
        // read only for items with a sell value.
        if (row["Sell Value"] is { HasValue: true } value)
        {
            m_baseSellValue = value;
            if (row["Event Sell Value"] is { HasValue: true } eventValue)
                m_eventBaseSellValue = eventValue;
            ConfirmSell = row["Confirm Sell?"];
            if (row["Stop Sell if Last of Category"] is { HasValue: true } category)
                PreventSellIfLastInThisCategory = category.Enum<CategoryID>();
        }
        // The storage hooks in `CustomCalls` use this to know whose limit to change, and
        // `ItemTemplates` gives items that have it the plain pattern.
        if (row["Stores Currency Enum"] is { HasValue: true } currency)
            CurrencyTypeStored = currency.Enum<CurrencyID>();
        // Chance and cost belong together: the cost is ignored when the chance is empty.
        if (row["Dupe Chance"] is { HasValue: true } chance)
            (m_dupeChance, m_dupeCostGems) = (chance, row["Dupe Cost"]);
        if (row["Event Dupe Chance"] is { HasValue: true } eventChance)
            (m_eventDupeChance, m_eventDupeCostGems) = (eventChance, row["Event Dupe Cost"]);
        Take(row, "SpacePotADCount", cell => m_spacePotADCount = cell);
        Take(row, "MarketPrice", cell => m_marketPrice = cell);
        // Kept in seconds: 1.5 hours become 5400.
        if (row["Unlock Hours"] is { HasValue: true } hours)
            TimedUnlockSeconds = hours.Float() * SecondsInHour;
        Take(row, "DAPL", cell => DisallowAsTemplateLoot = cell);
    }

    private void ReadEvents(ExcelRow row)
    {
        Take(row, "On Created: Dialog ID", cell => OnCreatedDialogID = cell);
        TrackCreationInHomeLevels = row["Track Creation in Home Levels"];
        Take(row, "Maple Leaf Build Point", cell => LeafActivityObjPoint = cell);
        // Worked out after the column is read; 0 or less doesn't make the item a point of the
        // activity.
        IsLeafActivityPoint = LeafActivityObjPoint > 0;
        IsLeafActivityBuild = row["Maple Obj Build Seconds"].HasValue;
        // A filled cell makes the item a build of the activity, even with 0 seconds. An empty one
        // gives -2.
        LeafActivityObjBuildSec = IsLeafActivityBuild ? row["Maple Obj Build Seconds"] : -2;
        Take(row, "Maple Obj Build Create Leaf", cell => LeafActivityBuildCreateObjName = cell);
        if (row["Maple Season"] is { HasValue: true } season)
        {
            // The name must match in case: `Winter` is accepted, `winter` isn't. A value that
            // can't be parsed is logged, and the season stays at its default.
            if (Enum.TryParse<LeafActivityType>(season, out var type))
                leafActivityType = type;
            else
                Session.Log.Warning("Parse Maple Season Error:::" + season);
        }
        appearSound = AudioClipRef.Of(row["SFX Unique Appear"]);
        // Names become delegates here, at load time. An unknown one is reported by `FindHook` and
        // leaves the event null.
        if (row["On Created: Custom Function"] is { HasValue: true } created)
            Event_CreatedFunction = CustomCalls.FindHook(created);
        if (row["On Destroyed: Custom Function"] is { HasValue: true } destroyed)
            Event_DestroyedFunction = CustomCalls.FindDestroyedHook(destroyed);
        // Uses the same table as creation, since both kinds of hook take just the item. This is
        // how a row attaches `NeighborHealerActivate`.
        if (row["Adjacent Tile Restored Callback"] is { HasValue: true } restored)
            Event_AdjacentTileRestored = CustomCalls.FindHook(restored);
        chainBonusLoot = LootTableRef.Of(row["Chain Bonus Loot Drop"]);
        if (row.HasColumn("Build Seconds"))
            BuildTime_NonCatalog = row["Non Catalog Build Seconds"];
    }

    private void ReadLifeAndDeath(ExcelRow row)
    {
        Take(row, "Immune to Death Component", cell => ImmuneToDeathComponent = cell);
        Stealable = row["Can Steal"];
        if (row["HP"] is { HasValue: true } hitPoints)
        {
            StartingHP = hitPoints;
            // A running maximum over the rows read so far: 50, 200 and 120 hit points give 200. It
            // is final only when all sheets are loaded.
            s_maxStartingHPFound = Math.Max(s_maxStartingHPFound, StartingHP);
        }
        DieVFXTemplateName = row["Destroyed VFX"];
        // Has to come after the hit points are read. A row that names an effect but has less than
        // 1 hit point is reported, and the name is kept.
        if (DieVFXTemplateName.Length > 0 && StartingHP < 1)
            GuiManager.ErrorMessage($"Object Definition for {TemplateName} has value for Destroyed VFX, but has no HP defined.");
        breaksInto = LootTableRef.Of(row["Break: Breaks Into"]);
        // Who may break the item and into how many pieces matters only when there is something for
        // it to break into.
        if (breaksInto is not null)
        {
            EnemyBreakable = row["Enemy Breakable"];
            ZuviviBreakable = row["Zuvivi Breakable"];
            BreakIntoCountRange = row["Break: Count Range"].RangeI() ?? BreakIntoCountRange;
        }
        destroyedSound = AudioClipBundleRef.Of(row["Destroyed SFX"]);
        ProjectileDef_BasicAttack = ProjectileDefinition.TryGetDef(row["Projectile ID: Basic Attack"]);
        Take(row, "Attack Initiation Range", cell => AttackInitiationRange = cell);
        AttackDistanceRange = row["Attack Distance Range"].RangeF() ?? AttackDistanceRange;
        defeatedLoot1 = LootTableRef.Of(row["Defeated: Loot 1"]);
        defeatedLoot2 = LootTableRef.Of(row["Defeated: Loot 2"]);
        // The drop count is read only if there is a second loot table, and an empty cell keeps the
        // default range.
        if (defeatedLoot2 is not null)
            OnDefeated_Loot2CountRange = row["Defeated: Loot 2 Drop Count Range"].RangeI() ?? OnDefeated_Loot2CountRange;
        // Has no default to fall back on, unlike the ranges for attack distance and taps: an empty
        // cell leaves no range.
        LifetimeRange = row["Lifetime Range"].RangeF();
        Take(row, "Insta-Death on Die", cell => InstaDeathOnDie = cell);
        deathLoot = LootTableRef.Of(row["Lifetime / Tap / Harvest: On Die"]);
        levelWinLoot = LootTableRef.Of(row["Level End Loot Swap"]);
    }

    private void ReadHarvest(ExcelRow row)
    {
        Take(row, "Max Concurrent Harvesters", cell => MaxConcurrentHarvesters = cell);
        Take(row, "SpawnCurrency", cell => m_spawnCurrency = cell);
        harvestLoot = LootTableRef.Of(row["Harvest Loot"]);
        // Without harvest loot the item keeps the defaults for time, charges and conditions. The
        // two columns above are read for such items too.
        if (harvestLoot is null)
            return;
        HarvestSeconds = row["Harvest Seconds"];
        HarvestCharges = row["Harvest Charges"];
        HarvestTimeoutSeconds = row["Harvest Timeout Seconds"];
        HarvestRequiresDeadLand = row["Harvest Requires Dead Land"];
        PreventHomeAutonomyHarvest = row["Stop Home Harvest?"];
        Take(row, "On Harvest: Shrink", cell => ShrinkWithHarvest = cell);
    }

    // A sheet without the column leaves the value as it is; an empty cell doesn't.
    private static void Take(ExcelRow row, string column, Action<ExcelCell> read)
    {
        // The assignment comes as a delegate, so neither the cell nor the property is touched when
        // the column is absent.
        if (row.HasColumn(column))
            read(row[column]);
    }
}
