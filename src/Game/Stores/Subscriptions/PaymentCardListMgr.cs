namespace Zuvivi.Stores;

/// <summary>The cards that pay out day by day.</summary>
public sealed partial class PaymentCardListMgr : SingletonClass<PaymentCardListMgr>
{
    [Pending] public void CheckBtnState() { }

    [Pending] public void IsNewDayStart() { }
    [Pending] public void TryMigrateOldToNew() { }
}
