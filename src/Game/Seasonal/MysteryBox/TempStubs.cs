namespace Zuvivi.Offers;

public static partial class PackManager
{
    public enum PackKind { None, MysteryBox }

    [Pending] public static void OpenGiftCenter(PackKind kind) { }
}

public sealed partial class Shop_2_Mgr
{
    [Pending]
    public PremiumCurrencyPackDefinition? GetPackDef(string? id) =>
        new ExcelTextDatabase("PackDefinition").Rows.Select(PremiumCurrencyPackDefinition.CreateNewPackDefinition).FirstOrDefault(pack => pack?.SaveID == id);
}
