namespace Zuvivi.App;

// What longer chains of merges are worth.
public sealed partial class Game
{
    public const float k_chanceForBonusPointsOnMatch = 0.05f;
    public const float k_chanceIncreasePerChainDepth = 0.25f;
    public const float k_additionalMultiplierPerChainDepthForCreationPoints = 0.8f;
}
