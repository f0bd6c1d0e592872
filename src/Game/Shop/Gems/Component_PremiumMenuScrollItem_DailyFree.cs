namespace Zuvivi.Shop;

/// <summary>The card of a free daily gift. The gem shop never makes it.</summary>
public sealed partial class Component_PremiumMenuScrollItem_DailyFree : Component
{
    [Authored]
    private KitButton button { get; set; } = null!;

    [Authored]
    private SceneObject promo { get; set; } = null!;

    [Authored]
    private SceneObject soldOut { get; set; } = null!;

    [Authored]
    public void Event_Pressed() => promo.SetActive(false);
}
