/*
 * Shows one mail gift as an icon and a count, and hides the cell when the gift is null or has no
 * item name.
 */
namespace Zuvivi.Ui;

/// <summary>The cell of one gift of a mail.</summary>
public sealed class UI_RewardItem : UIBase
{
    [Authored]
    private KitIcon drawnObjectContainer { get; set; } = null!;

    [Authored]
    private Label countLabel { get; set; } = null!;

    public void SetRewardItem(GiftItem? gift)
    {
        Object.SetActive(gift?.GetItemName() is { Length: > 0 });
        if (gift is null || !Object.Active)
            return;
        // A name without an item definition falls back to the gift's picture.
        if (MatchObjectDefinition.TryGetValue(gift.GetItemName(), out _))
            drawnObjectContainer.ShowReward(gift.GetItemName());
        else
            drawnObjectContainer.ShowPicture(gift.GetPictureName());
        // A num of 3 shows "x3"; a num below 1 and the two named gifts show no count.
        countLabel.Text =
            gift.num < 1 || gift.name is GiftItem.BattlePass or GiftItem.RetryBilling ? "" : FormattableString.Invariant($"x{gift.num}");
    }
}
