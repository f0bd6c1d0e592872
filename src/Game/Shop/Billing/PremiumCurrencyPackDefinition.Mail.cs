/*
 * Declares a lookup by billing id whose body returns null for any input.
 */
namespace Zuvivi.Shop;

public partial class PremiumCurrencyPackDefinition
{
    [Pending] public static PremiumCurrencyPackDefinition? GetDefinitionByBillingId(string billingId) => null;
}
