namespace Zuvivi.Ads;

/// <summary>What the player bought on one day. The static side keeps the table of days and the figures drawn from it.</summary>
public sealed partial class UserDayAction
{
    public int dayID;
    public int purchaseMade;

    /// <summary>In dollars.</summary>
    public float purchasePrice;

    /// <summary>The billing id of every purchase, in order.</summary>
    public List<string> purchaseBillingIDList = [];

    private bool IsPayingDay => purchaseMade > 0 && purchasePrice > 0;

    public void OnPurchase(PremiumCurrencyPackDefinition premiumCurrencyPackDefinition, float usdNumber)
    {
        purchaseBillingIDList.Add(premiumCurrencyPackDefinition.BillingID);
        purchaseMade++;
        purchasePrice += usdNumber;
        CalcHistoryData();
        SaveDay();
    }

    public SaveData_UserDayAction GetSaveData() =>
        new()
        {
            DayID = dayID,
            PurchaseMade = purchaseMade,
            PurchasePrice = purchasePrice,
            PurchaseBillingIDList = purchaseBillingIDList,
        };
}
