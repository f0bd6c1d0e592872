namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class QVCamp
{
    public static IReadOnlyDictionary<GameActionTypeID, string> fogTemplateMap { get; } =
        new Dictionary<GameActionTypeID, string>
        {
            [GameActionTypeID.PremiumLand] = "Fog_Gold",
            [GameActionTypeID.PremiumLand2] = "Fog_Gold",
            [GameActionTypeID.PremiumLand3] = "Fog_Gold",
            [GameActionTypeID.PremiumLand4] = "Fog_Gold",
            [GameActionTypeID.ZuviviPower] = FogTemplate,
        };
}
