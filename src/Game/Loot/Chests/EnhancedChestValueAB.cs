namespace Zuvivi.Loot;

/// <summary>The hook of an A/B test on chest loot, which is switched off.</summary>
public static class EnhancedChestValueAB
{
    public const bool IS_FEATURE_ON_FOR_TESTING = false;

    public static void TryToEnhanceLootFor(MatchObjectDefinition matchObjectDefinition, OnTapBehaviorDefinition? tapBehaviorDefinition) { }
}
