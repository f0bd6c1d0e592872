namespace Zuvivi.Offers;

/// <summary>The pack that the common pack panel offers, and in which layout.</summary>
public sealed class UIPanel_CommonPackData : PopupUIBaseData
{
    public const int PushedPackPage = 0, TablePackPage = 1, TimedChestPage = 2;

    public PremiumCurrencyPackDefinition? packDef { get; init; }

    public int pageIndex { get; init; }

    /// <summary>When the offer ends; the beginning of 1970 for never.</summary>
    public DateTime remainedTime { get; init; } = TimeUtils.EpochTime;
}
