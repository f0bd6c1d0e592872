namespace Zuvivi.Offers;

/// <summary>The pack that the common pack panel offers, and in which layout.</summary>
public sealed class UIPanel_CommonPackData : PopupUIBaseData
{
    public const int PushedPackPage = 0;
    public const int TablePackPage = 1;
    public const int TimedChestPage = 2;

    public PremiumCurrencyPackDefinition? packDef { get; init; }

    public int pageIndex { get; init; }

    /// <summary>Closing asks first.</summary>
    public bool showCloseComfirmPanel { get; init; }

    /// <summary>When the offer ends; the beginning of 1970 for never.</summary>
    public DateTime remainedTime { get; init; } = TimeUtils.EpochTime;

    /// <summary>The section of the shop's records in which "not again today" is stored.</summary>
    public string packKey { get; init; } = "";

    public bool showForbidBtn { get; init; }

    /// <summary>The offer has more packs, to which a button leads.</summary>
    public bool multiPackButOnlyShowOne { get; init; }

    public Action? nextPageBtnAction { get; init; }

    /// <summary>The cards slide in, in place of those shown.</summary>
    public bool useAnim { get; init; }
}
