namespace Zuvivi.Cloud;

/// <summary>An entry of the timed shop, in the shop's cloud document.</summary>
public sealed record JSonTimedShopEntry(string id, string template_id, int sale_limit, int times_purchased)
{
    public SaveData_TimedShopEntry ToRecord() =>
        new()
        {
            m_timedShopId = id,
            m_templateId = template_id,
            m_saleLimit = sale_limit,
            m_timesPurchased = times_purchased,
        };
}
