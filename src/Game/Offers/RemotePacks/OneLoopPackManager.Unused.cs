namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class OneLoopPackManager
{
    public bool IsFirstPack(PremiumCurrencyPackDefinition pack) => packDefinitions.FirstOrDefault() == pack;
}
