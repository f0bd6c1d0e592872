/*
 * Credits the item's Strength as premium currency, with the item's template name in the reason;
 * overflow leaves nothing in the world.
 */
namespace Zuvivi.Creatures;

/// <summary>A gem pickup.</summary>
public sealed class Component_PremiumCurrency : Component
{
    public void Event_PremiumCurrencyHitUI() =>
        CurrencyCredit.Give(this, CurrencyID.Premium, "item_" + Get<DrawnObject>()?.GetTemplateName);
}
