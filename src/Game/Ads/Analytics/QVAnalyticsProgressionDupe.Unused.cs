namespace Zuvivi.Ads;

/// <summary>The steps of the offer funnel.</summary>
public static class QVAnalyticsProgressionDupe
{
    public const string VISIBLE = "visible";
    public const string CLICK = "click";
    public const string PURCHASE_SUCCESS = "purchase_success";
    public const string EXPIRED = "expired";
    public const string PURCHASE_FAIL = "purchase_fail";
}
