namespace Zuvivi.Offers;

public enum BundleEnableAction
{
    STATIC_ON_MAP = 0,
    FALL_FROM_SKY = 1,
}

public enum BundleEnableRuleType
{
    CAMP_STARS = 0,
    MANUALLY_TRIGGERED = 1,
}

/// <summary>How a bundle appears: by code, or when a statistic has exactly one value.</summary>
public sealed record BundleEnableConfig(
    BundleEnableAction EnableAction = BundleEnableAction.STATIC_ON_MAP,
    BundleEnableRuleType EnableRuleType = BundleEnableRuleType.MANUALLY_TRIGGERED,
    string StatKey = "",
    int StatValue = 0
);
