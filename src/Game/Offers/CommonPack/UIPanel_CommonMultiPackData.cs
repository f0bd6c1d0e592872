namespace Zuvivi.Offers;

/// <summary>The packs that one panel lists side by side.</summary>
public sealed class UIPanel_CommonMultiPackData : PopupUIBaseData
{
    [Names(ContentKind.Template)]
    public const string CardTemplatePath_Type_1 = "UI_CommonMultiCard_Type1";

    [Names(ContentKind.Term)]
    public string TitleKey { get; init; } = "";

    public List<SinglePack>? PackList { get; init; }

    /// <summary>One card of the panel.</summary>
    public sealed class SinglePack
    {
        public required PremiumCurrencyPackDefinition Pack { get; init; }

        /// <summary>Shown before the pack's own rewards.</summary>
        public List<GiftReward>? FloatRewards { get; init; }

        public int BuyTimes { get; set; }

        public Action? OnPaySuccess { get; init; }

        /// <summary>The card counts a purchase and refreshes itself.</summary>
        public bool AutoRefresh { get; init; } = true;

        public string CardTemplatePath { get; init; } = CardTemplatePath_Type_1;
    }
}
