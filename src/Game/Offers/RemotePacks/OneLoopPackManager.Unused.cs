namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class OneLoopPackManager
{
    public bool IsFirstPack(PremiumCurrencyPackDefinition pack) => packDefinitions.FirstOrDefault() == pack;
}
