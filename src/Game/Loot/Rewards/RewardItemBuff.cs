namespace Zuvivi.Loot;

/// <summary>A reward that grants buffs.</summary>
[Pending]
public sealed partial class RewardItemBuff(string templateName, int num, string source) : RewardItem(templateName, num, source)
{
    /// <summary>The translated names of the buffs.</summary>
    public string buffText { get; set; } = "";

    public List<BuffItem> configBuffList { get; } = [];
}
