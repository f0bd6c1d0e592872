/*
 * Builds an item's template from a shared pattern when it has none of its own. `Make` looks up the
 * definition, `PatternOf` picks the pattern, and `Templates.FromPattern` gets `Fit` as the step
 * that adapts collider, figure, nest layers and shadow to the picture. The choice of pattern goes
 * from the special kinds to the general ones, and ends at the plain `Item`.
 */
namespace Zuvivi.Items;

/// <summary>Makes the templates of items that have no file of their own: the pattern of their kind, with their own picture.</summary>
internal static class ItemTemplates
{
    /// <summary>
    /// The collider gets 90% of the picture's size.
    /// </summary>
    private const float TouchShare = 0.9f;
    /// <summary>
    /// Compared with the shorter side of the picture; above it the collider gets a radius.
    /// </summary>
    private const float WidestOnOneCell = 1.3f;

    /// <summary>
    /// Tried from the top, so an item in several of these categories gets the pattern of the first
    /// that matches.
    /// </summary>
    private static readonly (CategoryID Category, string Pattern)[] patterns =
    [
        (CategoryID.LootOrbs, "Item_LootOrb"),
        (CategoryID.LifeParticles, "Item_LifeParticle"),
        (CategoryID.MonsterHouse, "Item_Home"),
        (CategoryID.Nests, "Item_Nest"),
    ];

    /// <summary>
    /// Null when no definition has the name.
    /// </summary>
    public static SceneObject? Make(string name) =>
        MatchObjectDefinition.GetDefinition(name) is { } definition
            ? Templates.FromPattern(PatternOf(definition), name, definition.TemplateName, Fit)
            : null;

    /// <summary>
    /// The first match decides, so the order matters: an enemy never reaches the tests by name, and
    /// a creature that is also in the category for nests still becomes a creature.
    /// </summary>
    private static string PatternOf(MatchObjectDefinition definition)
    {
        if (definition is EnemyDefinition)
            return Known("Item_Enemy");
        if (definition.TemplateName.StartsWith("Nexus_Grimling", StringComparison.Ordinal))
            return Known("Item_EnemyNexus");
        if (definition.IsAMonsterDef)
            return Known("Item_Creature");
        if (definition.TemplateName == LootOrb.RewardBall)
            return Known("Item_LootBall");
        if (definition.TemplateName.StartsWith("Build_Site_", StringComparison.Ordinal))
            return Known("Item_BuildSite");
        if (definition.TemplateName is QVAlarmClockManager.OfferItem or QVAlarmClockManager.MergedItem)
            return Known(definition.TemplateName == QVAlarmClockManager.OfferItem ? "Item_AlarmBonus" : "Item_AlarmBonus_Merged");
        foreach (var (category, pattern) in patterns)
            if (definition.HasCategory(category))
                return Known(pattern);
        // Items that store currency take the plain pattern whatever their tap is. For the rest the
        // tap picks it: `CustomCall_EmblemTapped` leads to `Item_Coin`. A tap that isn't listed
        // gives just `Item_`, and `Known` falls back to `Item` if there is no such pattern.
        return definition.CurrencyTypeStored == CurrencyID.NONE ? Known("Item_" + KindByTap(definition)) : "Item";

        // A pattern that isn't among the resources is replaced by the plain one, so `PatternOf`
        // can name kinds without checking them.
        static string Known(string pattern) => Resources.Has<SceneObject>(pattern) ? pattern : "Item";
    }

    // A custom tap needs the component that answers it.
    private static string KindByTap(MatchObjectDefinition definition) =>
        definition.TapBehavior?.CustomTapName switch
        {
            "CustomCall_EmblemTapped" => "Coin",
            "CustomCall_StoneTapped" => "Stone",
            "CustomCall_PremiumTapped" => "Gem",
            "CustomCall_EnergyTapped" => "Energy",
            "CustomCall_PointsTapped" => "Points",
            "CustomCall_NeighborHealerActivate" => "Healer",
            "CustomCall_GiftChestOrbTapped" => "GiftOrb",
            "CustomCall_KeyTapped_CloudDungeon" => "KeyMarker",
            "CustomCall_OnTapZeviShip" => "QuestShip",
            "CustomCall_OnDailyChestPlinthTapped" => "Plinth",
            "CustomCall_TomeTipTapped" => "TipBook",
            "CustomCall_ProgressionDupePurchasedTap" => "BoughtCase",
            _ => "",
        };

    // The collider matches the picture, and the shadow is as wide as the item.
    private static void Fit(SceneObject template)
    {
        // Takes the first collider, even an inactive one, and the first sprite at or below its
        // object. If either is missing, the pattern's own values stay, those of the shadow
        // included.
        if (
            template.GetAllBelow<Collider>(includeInactive: true) is not [var collider, ..]
            || collider.Object.GetBelow<SpriteRenderer>(includeInactive: true)?.Sprite is not { } sprite
        )
            return;
        var bounds = sprite.Bounds;
        collider.Size = Globals.Vec2(bounds.Size) * TouchShare;
        collider.Offset = Globals.Vec2(bounds.Center);
        // Small items stand behind the corners of large ones, and must stay clickable.
        float least = Math.Min(bounds.Size.X, bounds.Size.Y);
        // A picture of 2 by 1.5 gets a collider of 1.8 by 1.35 and a radius of 1.5 / 2 * 0.9 =
        // 0.675. With a shorter side of 1.2 the radius is 0.
        collider.Radius = least > WidestOnOneCell ? least / 2 * TouchShare : 0;
        template.GetBelow<Puppet>(includeInactive: true)?.FigureName = sprite.Name;
        template.GetBelow<Component_Nest>(includeInactive: true)?.SplitIntoLayers(collider.Object.Get<SpriteRenderer>()!, sprite.Name);
        if (template.GetBelow<ShadowCompanion>(includeInactive: true)?.Object is { } shadow)
        {
            // The offset grows with the width: a width of 2 moves the shadow by 0.24 and -0.04. At
            // 0 the shadow is switched off.
            float width = sprite.ShadowWidth;
            shadow.LocalScale = new Vector3(width, width, 1);
            shadow.LocalPosition = new Vector3(0.12f * width, -0.02f * width, 0);
            shadow.SetActive(width > 0);
        }
    }
}
