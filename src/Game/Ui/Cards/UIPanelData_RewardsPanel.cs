namespace Zuvivi.Ui;

/// <summary>What the rewards panel shows.</summary>
/// <param name="title">Empty for the usual congratulation.</param>
public sealed class UIPanelData_RewardsPanel(int numOfGems, List<GiftReward>? giftRewards, string title = "") : ModalDialogDefinition(Panel)
{
    public const string Panel = "UIPanel_RewardsPanel";

    public UIPanelData_RewardsPanel(
        int numOfGems,
        List<GiftReward>? giftRewards,
        string bonusTitle,
        bool isSpecialShow,
        string title = "",
        Action? closeEvent = null
    )
        : this(numOfGems, giftRewards, title) =>
        (this.bonusTitle, this.isSpecialShow, this.closeEvent) = (bonusTitle, isSpecialShow, closeEvent);

    public UIPanelData_RewardsPanel(
        int numOfGems,
        List<GiftReward>? giftRewards,
        string bonusTitle,
        string middleTip,
        string bottomTip,
        string title = ""
    )
        : this(numOfGems, giftRewards, title) =>
        (this.bonusTitle, this.middleTip, this.bottomTip, isShopPack) = (bonusTitle, middleTip, bottomTip, true);

    public UIPanelData_RewardsPanel(
        int numOfGems,
        List<BundleItem>? bundleItems,
        string bonusTitle,
        string middleTip,
        string bottomTip,
        string title = ""
    )
        : this(
            numOfGems,
            bundleItems?.ConvertAll(static item => new GiftReward(item.BundleItemID ?? "", item.Amount)),
            bonusTitle,
            middleTip,
            bottomTip,
            title
        ) { }

    public string title { get; } = title;

    public int numOfGems { get; } = numOfGems;

    public List<GiftReward> giftRewards { get; } = giftRewards ?? [];

    public string bonusTitle { get; } = "";

    public string middleTip { get; } = "";

    public string bottomTip { get; } = "";

    /// <summary>The gems are large, with one row of rewards below them.</summary>
    public bool isShopPack { get; }

    /// <summary>The gems are large, with up to two rows below them.</summary>
    public bool isSpecialShow { get; }

    /// <summary>Runs after the panel has closed.</summary>
    public Action? closeEvent { get; }
}
