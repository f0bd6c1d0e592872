namespace Zuvivi.Seasonal;

/// <summary>A control that turns an item of a season into an ordinary one of like worth.</summary>
public sealed class Component_MapleConversion : Component
{
    [Names(ContentKind.Item)]
    private const string Fallback = "Dreamflower_2";

    [Names(ContentKind.Item)]
    private static readonly string[] byLevel =
    [
        "Magic_Coin_1_Root",
        "Magic_Coin_1_Root",
        "Magic_Coin_1_Root",
        "Magic_Coin_2_Root",
        "Magic_Coin_3_Root",
        "Magic_Coin_4_Root",
        "Magic_Coin_5_Root",
        "Treasure_Gem_1",
        "Treasure_Gem_2",
        "Treasure_Gem_3",
        "Treasure_Gem_4",
    ];

    private DrawnObject? forObject;
    private MatchObjectDefinition? targetDefinition;

    [Authored]
    private KitIcon DrawnObjectIcon { get; set; } = null!;

    public static MatchObjectDefinition? GetMapleConversionDefinition(DrawnObject item)
    {
        if (
            item.Definition is { } definition
            && TargetOf(definition) is { } name
            && MatchObjectDefinition.Definitions.TryGetValue(name, out var target)
        )
            return target;
        Session.Log.Warning($"No conversion is known for {item.GetTemplateName}.");
        return MatchObjectDefinition.GetDefinition(Fallback);
    }

    public void UpdateIcon(DrawnObject? forObject)
    {
        this.forObject = forObject.OrNone();
        targetDefinition = this.forObject is { } item ? GetMapleConversionDefinition(item) : null;
        if (targetDefinition is null)
            Session.Log.Error($"Nothing to convert to, for item: {this.forObject?.GetTemplateName}");
        else
            DrawnObjectIcon.ShowReward(targetDefinition.TemplateName);
    }

    [Authored]
    public void Clicked()
    {
        if (forObject.OrNone() is not { } item || targetDefinition is null || Game.GameState == GameStateID.InFriendCamp)
            return;
        forObject = null;
        item.Deselect();
        if (item.DestroyAndReplaceWith(targetDefinition, wasConstructed: false) is { } made)
        {
            Flasher.FlashWhite(made);
            AudioManager.PlayAt(AudioManager.SFX_OpenChest_LowLevel, made.Position3D);
        }
        Object.Destroy();
    }

    private static string? TargetOf(MatchObjectDefinition item)
    {
        if (!item.HasCategory(CategoryID.MapleChest))
            return item.leafActivityType is > LeafActivityType.NONE and < LeafActivityType.MaxActivityId
                ? byLevel.ElementAtOrDefault(item.ChainPosition - 1)
                : null;
        return LeafChestConfig.GetLeafChestTypeName(item.TemplateName) switch
        {
            var same when same == item.TemplateName => null,
            "MapleChest_1" => "Premium_1_Root",
            "MapleChest_2" => "Premium_2_Root",
            "MapleChest_3" => "Premium_3_Root",
            "MapleChest_4" => "Premium_4_Root",
            "MapleChest_5" => "Premium_5_Root",
            var other => other,
        };
    }
}
