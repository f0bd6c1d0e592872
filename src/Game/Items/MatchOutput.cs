namespace Zuvivi.Items;

/// <summary>One thing that a merge can give, and how many of it.</summary>
public partial class MatchOutput
{
    public string m_outputTemplateName = "";
    public RangeI m_dropAmountRange = new(0, 0);
    public LootTable? m_lootTableOutput;

    public string GetOutputName() => m_outputTemplateName;

    [Pending] public string GetOutput() => m_outputTemplateName;
}
