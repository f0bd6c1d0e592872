/*
 * Fills one card from the template names of a bag and its score item, and switches the card
 * between free and waiting. SetPackInfo wires the buttons and then calls SetUI for the contents
 * and SetBuyBtnPrice for the price. SetFreeBuyBtnCountDown decides which buttons are visible, and
 * it can be called again as the wait goes on without touching the contents.
 */
namespace Zuvivi.Events;

/// <summary>One lucky bag with what it holds and its price. The first card also shows the wait for the free bag.</summary>
public sealed class UI_LuckyBagCard : Component
{
    [Authored]
    private KitPrice buyBtn { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label holdsLabel { get; set; } = null!;

    [Authored]
    private KitIcon mainRewardContainer { get; set; } = null!;

    [Authored]
    private KitCell baseScoreItemContainer { get; set; } = null!;

    [Authored]
    private KitCell possiblyRewardContainer01 { get; set; } = null!;

    [Authored]
    private KitCell possiblyRewardContainer02 { get; set; } = null!;

    [Authored]
    private KitButton freeBtn { get; set; } = null!;

    [Authored]
    private KitButton watchADBtn { get; set; } = null!;

    [Authored]
    private Label countdownLabel { get; set; } = null!;

    public void SetPackInfo(
        string mainReward,
        string baseScoreItem,
        int price,
        Action<UI_LuckyBagCard> onClickBuyBtn,
        Action? onClickWatchADBtn
    )
    {
        // Both buttons run the same callback with this card, so the receiver has to work out for
        // itself whether the bag is free at that moment.
        buyBtn.Button.SetClick(() => onClickBuyBtn(this));
        freeBtn.SetClick(() => onClickBuyBtn(this));
        freeBtn.SetText(LocalizedText.FreeExclamation);
        if (onClickWatchADBtn is not null)
            watchADBtn.SetClick(onClickWatchADBtn);
        SetUI(mainReward, baseScoreItem);
        SetBuyBtnPrice(price);
    }

    public void SetUI(string mainReward, string baseScoreItem)
    {
        var bag = MatchObjectDefinition.GetDefinition(mainReward);
        nameLabel.Text = bag?.Name ?? "";
        mainRewardContainer.ShowReward(mainReward);
        baseScoreItemContainer.Show(baseScoreItem, 0);
        var tap = bag?.TapBehavior;
        // The count shown is the lower end of the range: a range of 2 to 4 reads as 2. A bag that
        // creates nothing on tap gets an empty label.
        holdsLabel.Text = tap?.CreateOnTap is { } loot
            ? NumberText.Of($"{tap.CreationCount_Range.Min} × {UIUtil.GetShowNameByTemplateName(loot.GetDefaultLootTemplate() ?? "")}")
            : "";
        // The holders are filled from the end of this list, so bonus loot goes before plus loot.
        // With three extras they show indexes 2 and 1; with one, index 0 and then -1, which hides
        // the second holder.
        List<string> extras = [.. tap?.CreateOnTap?.GetPotentialPlusLoots() ?? [], .. tap?.BonusLoot?.GetAllLoots() ?? []];
        Show(possiblyRewardContainer01, extras.Count - 1);
        Show(possiblyRewardContainer02, extras.Count - 2);

        void Show(KitCell holder, int index)
        {
            holder.Object.SetActive(index >= 0);
            if (index >= 0)
                holder.Show(extras[index], 0);
        }
    }

    public void SetBuyBtnPrice(int price) => buyBtn.Show(CurrencyID.Premium, price);

    public void SetFreeBuyBtnCountDown(string time, int price)
    {
        // A price of 0 or less means that the bag is free now, and the old price and countdown
        // text stay on the hidden objects.
        bool waits = price > 0;
        freeBtn.Object.SetActive(!waits);
        buyBtn.Object.SetActive(waits);
        watchADBtn.Object.SetActive(waits);
        countdownLabel.Object.SetActive(waits);
        if (!waits)
            return;
        SetBuyBtnPrice(price);
        countdownLabel.Text = LocalizedText.Get("Script/Event_Gacha_Free_In").Replace("{0}", time, StringComparison.Ordinal);
    }
}
