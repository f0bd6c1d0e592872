namespace Zuvivi.Cloud;

/// <summary>A shop item with a running countdown, in the shop's cloud document.</summary>
public sealed record JSonShopTimeCountdownItem(string template_id, long timeCountdown)
{
    public SaveData_ShopTimeCountdown ToRecord() => new() { m_templateId = template_id, m_timeCountdown = timeCountdown };
}
