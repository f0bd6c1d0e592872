namespace Zuvivi.BattlePass;

/// <summary>An item that random trades of the vault can take or give.</summary>
public sealed class VaultItemConfigData(ExcelRow row)
{
    public string Random_Items { get; } = row["Random_Items"];
    public int Item_Value { get; } = row["Item_Value"];

    /// <summary>"A", "B" or "C", from plain to rare.</summary>
    public string Item_Pool { get; } = row["Item_Pool"];

    public int Item_Weight { get; } = row["Item_Weight"];

    /// <summary>The least camp power at which it is drawn.</summary>
    public int Item_ElfPower { get; } = row["Item_ElfPower"];
}
