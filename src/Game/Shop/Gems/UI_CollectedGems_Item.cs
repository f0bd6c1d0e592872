namespace Zuvivi.Shop;

/// <summary>A card that sells gems for each day, and hands them out once it is bought. No shop shows it.</summary>
public sealed class UI_CollectedGems_Item : UIBase
{
    [Authored]
    private KitCard card { get; set; } = null!;

    [Authored]
    private KitButton collectButton { get; set; } = null!;

    [Authored]
    private SceneObject check { get; set; } = null!;

    [Authored]
    private SceneObject loadingMark { get; set; } = null!;

    /// <summary>The caller writes the price on it.</summary>
    public KitPrice BuyButton => card.Price;

    public void SetCardInfo(
        string name,
        string firstTip,
        string secondTip,
        bool isBought,
        bool isCollectedToday,
        int count,
        Action buy,
        Action collect,
        bool isLoading
    )
    {
        card.SetTexts(name, firstTip, secondTip);
        card.Icon.ShowReward("gems");
        card.SetLeft(count < 1 ? "" : NumberText.Of($"x{count}"));
        loadingMark.SetActive(isLoading);
        BuyButton.Object.SetActive(!isLoading && !isBought);
        BuyButton.Button.SetClick(buy);
        collectButton.Object.SetActive(!isLoading && isBought);
        collectButton.SetText(isCollectedToday ? "" : LocalizedText.Get("Dialogs/Messaging_Claim"));
        collectButton.SetClick(collect);
        check.SetActive(isCollectedToday);
    }
}
