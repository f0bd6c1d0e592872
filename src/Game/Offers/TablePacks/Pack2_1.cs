namespace Zuvivi.Offers;

/// <summary>After a merge of elves: one more of the elf that was made.</summary>
public sealed class Pack2_1 : Pack2
{
    public override string PackKey => "ElfPack";

    /// <summary>The item id of the elves that were merged last.</summary>
    public string ElfName { get; set; } = "";

    /// <summary>The size of that merge, as the sheet's column "ways" names it.</summary>
    public string Way { get; set; } = "";

    public override void SetPack() => packDef = Shop_2_Mgr.Instance.FindElfPackByName(ElfName, Way);
}
