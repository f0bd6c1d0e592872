namespace Zuvivi.Items;

// Making an item by its name. A parcel of the right size stands for one that is unknown or whose content isn't loaded yet.
public partial class DrawnObject
{
    /// <summary>Makes an item by its name, ready to be placed. It is set up on its first frame.</summary>
    /// <returns>A placeholder parcel for an unknown name; null only when that can't be created either.</returns>
    public static DrawnObject? Create(
        [Names(ContentKind.Template)] string? templateName,
        SceneObject? particlesTemplate = null,
        float particleZPush = -0.5f,
        bool usePool = true
    )
    {
        if (string.IsNullOrEmpty(templateName))
        {
            GuiManager.ErrorMessage("An item without a name was to be made.");
            return CreateTemporaryObject("StringEmpty", 1, 1, null);
        }
        var definition = templateName == Globals.k_LEVEL_EGG ? GetLevelEgg() : MatchObjectDefinition.GetDefinition(templateName);
        if (Game.InAnEventArea && definition?.HasCategory(CategoryID.NotInEvents) == true)
            definition = RollWeakEggProxy();
        if (definition is null)
            return CreateTemporaryObject(templateName, 1, 1, null);
        if (!CanCreateObjectTemplate(definition.TemplateName))
            return CreateTemporaryObject(definition.TemplateName, definition.WidthInTiles, definition.HeightInTiles, definition);
        var item =
            usePool && definition.HasCategory(CategoryID.LifeParticles)
                ? UPoolCache.Instance.PopLifeParticle(definition.TemplateName)
                : Globals.CreateFromTemplate(definition.TemplateName)?.GetBelow<DrawnObject>();
        if (item is null)
            return null;
        item.SetDefinition(definition);
        if (!item.m_initialized)
            My.Newborn.Add(item);
        item.AttachParticles(particlesTemplate, particleZPush);
        return item;
    }

    public static DrawnObject? CreateAtPointAndSwoopToFreeCell(string templateName, Vector3 point) =>
        CreateAtPointAndSwoopToFreeCell(templateName, point, null, null, false, -0.5f);

    /// <summary>Lets an item burst out of a point and fly to a free place. On a full board it comes in a loot orb.</summary>
    /// <param name="lootOrbToAddTo">An orb that takes it up when there is no room.</param>
    public static DrawnObject? CreateAtPointAndSwoopToFreeCell(
        string templateName,
        Vector3 point,
        LootOrb? lootOrbToAddTo,
        SceneObject? particlesTemplate,
        bool shakeCamera,
        float particleZPush
    )
    {
        if (string.IsNullOrEmpty(templateName))
        {
            GuiManager.ErrorMessage("An item without a name was to be made at a point.");
            return null;
        }
        var definition = MatchObjectDefinition.GetDefinition(templateName);
        bool isFull = definition is not null && Board.Instance?.BoardTooFullFor(definition) == true;
        if (isFull && lootOrbToAddTo.Exists())
        {
            lootOrbToAddTo.AddTreasure(templateName);
            return lootOrbToAddTo.Owner;
        }
        // The level's egg has no definition of its own.
        bool canBeMade =
            templateName == Globals.k_LEVEL_EGG
            || definition is not null && !isFull && (definition.RequiresCellPlacement || CanCreateObjectTemplate(definition.TemplateName));
        if ((canBeMade ? Create(templateName) : LootOrb.Create(templateName)) is not { } item)
            return null;
        item.FlyToFreeCellFrom(point, particlesTemplate, particleZPush, shakeCamera);
        return item;
    }

    /// <summary>Runs something that drops loot.</summary>
    /// <returns>What was made by it.</returns>
    public static List<DrawnObject> MadeBy(Action drop)
    {
        var before = My.Newborn.ToHashSet();
        drop();
        return [.. My.Newborn.Except(before)];
    }

    // The egg that the level promises. At home it may come as a nest or chest instead.
    private static MatchObjectDefinition? GetLevelEgg()
    {
        var egg = Board.Instance?.LevelEggTemplateNames is { Count: > 0 } names
            ? MatchObjectDefinition.GetDefinition(Globals.RandomElement(names))
            : Game.CurrentLevel?.Data?.GetRandomEggRewardDef();
        egg ??= MatchObjectDefinition.GetDefinition(Globals.k_DEFAULT_EGG);
        if (egg is not { LEVEL_EGG_HomeProxy: { Length: > 0 } proxy } || !Game.InAHomeArea && !Game.InAnEventArea && !Game.InAChallengeArea)
            return egg;
        int needed = egg.LEVEL_EGG_Proxy_MinZuviviPower;
        if (TotalZuviviPower < needed || Game.InAnEventArea || Game.InAChallengeArea)
            return RollWeakEggProxy();
        bool isBetter =
            egg.LEVEL_EGG_HomeProxy_Tier2.Length > 0
            && TotalZuviviPower >= (int)(Globals.k_minZuviviPowerMultiplierToDropT2ProxyChest * needed)
            && Globals.Chance(Globals.k_chanceOfTier2HomeEggProxyChest);
        return MatchObjectDefinition.GetDefinition(isBetter ? egg.LEVEL_EGG_HomeProxy_Tier2 : proxy);
    }

    private static MatchObjectDefinition? RollWeakEggProxy() =>
        MatchObjectDefinition.GetDefinition(
            LootTable.GetLoot_CreateIfNecessary(LootTable.k_LOOT_FOR_HOME_EGG_PROXY_BELOW_MIN_DP).DropTemplate()
        );

    public static string GetDimensionSuffix(int width, int height) => $"{width}x{height}";

    public static MatchObjectDefinition? GetTemporaryObjectDef(int width, int height) =>
        MatchObjectDefinition.GetDefinition("Temporary_Object_" + GetDimensionSuffix(width, height));

    public static DrawnObject? CreateTemporaryObject(
        [Names(ContentKind.Mixed)] string templateName,
        int width,
        int height,
        MatchObjectDefinition? originalDef
    )
    {
        if (
            GetTemporaryObjectDef(width, height) is not { } standIn
            || Globals.CreateFromTemplate(standIn.TemplateName)?.GetBelow<DrawnObject>() is not { } item
        )
            return null;
        if (AssetMap.GetBundleInfoByAsset(templateName) is { } bundle)
        {
            Session.Log.Warning($"{Game.CurrentLevelID}: the bundle {bundle.Name} of {templateName} isn't loaded.");
            CanCreateObjectTemplate(templateName);
        }
        item.SetAsTemporary(templateName, standIn, originalDef);
        return item;
    }

    public void SetAsTemporary(string templateName, MatchObjectDefinition? temporaryDef, MatchObjectDefinition? originalDef)
    {
        (Definition, OriginalDefinition, IsTemporary) = (temporaryDef, originalDef, true);
        TemplateName = originalDef?.TemplateName ?? templateName;
        (WidthCell, HeightCell, _requiresCellPlacement) = (1, 1, true);
    }

    /// <summary>Whether the template is there now; if not, its bundle begins to load.</summary>
    public static bool CanCreateObjectTemplate(string templateName) =>
        templateName.Length > 0
        && (
            AssetMap.GetBundleInfoByAsset(templateName) is not { } bundle
            || QVServices.GetAssetBundleService.IsBundleLoaded(bundle)
            || QVServices.GetAssetBundleService.LoadBundlesByAssets([templateName])
        );
}
