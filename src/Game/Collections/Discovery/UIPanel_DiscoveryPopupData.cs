namespace Zuvivi.Collections;

/// <summary>A row of the source table: where the items of one chain come from.</summary>
public sealed class UIPanel_DiscoveryPopupData(ExcelRow row)
{
    public string chainType { get; } = row["Chain Type"];
    public int chainID { get; } = row["Chain ID"];
    public string[]? harvestChildName { get; } = row["Harvest"];
    public string[]? tapChildName { get; } = row["Tap"];
    public string[]? combosChildName { get; } = row["Combos"];
    public string[]? nearbyChildName { get; } = row["Nearby"];
    public string[]? otherChildName { get; } = row["Other"];

    /// <summary>A term, shown when there are no other ways to list, and by the elf book while the shop has no egg of the breed.</summary>
    public string specialTip { get; } = row["Special"];
}
