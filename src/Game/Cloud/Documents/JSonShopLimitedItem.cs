namespace Zuvivi.Cloud;

/// <summary>An item that can be bought only so often, in the shop's cloud document.</summary>
public sealed record JSonShopLimitedItem(string template_id, int total_purchase)
{
    public SaveData_ShopLimitedItem ToRecord() => new() { m_templateId = template_id, m_totalPurchased = total_purchase };
}
