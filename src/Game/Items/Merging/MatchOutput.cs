namespace Zuvivi.Items;

/// <summary>One thing that a merge can give, an item or a roll of a loot table, and how many of it.</summary>
public sealed class MatchOutput(string outputTemplateName, RangeI dropAmountRange)
{
    private LootTable? m_lootTableOutput;

    public string m_outputTemplateName { get; } = outputTemplateName;

    public RangeI m_dropAmountRange { get; } = dropAmountRange;

    public string GetOutputName() => m_outputTemplateName;

    public string? GetOutput()
    {
        if (TemplateDB.TemplateOrDefinitionExists(m_outputTemplateName))
            return m_outputTemplateName;
        m_lootTableOutput ??= m_outputTemplateName.Length > 0 ? LootTable.GetLoot_CreateIfNecessary(m_outputTemplateName) : null;
        if (m_lootTableOutput is not null)
            return m_lootTableOutput.DropTemplate();
        GuiManager.ErrorMessage("Croikey! There's a MatchOutput with no actual output defined!");
        return null;
    }
}
