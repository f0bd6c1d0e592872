namespace Zuvivi.Offers;

/// <summary>After the Friday activity has paid out; it can be bought once a day.</summary>
public sealed class Pack2_2 : Pack2
{
    private const int NeverPaidAbove = 9000;

    public override string PackKey => "FridayRelatePack";

    public override void SetPack() =>
        packDef = !Since.IsNewDay(ShopRecorder.Instance.GetLastBuyTime(PackKey))
            ? null
            : Shop_2_Mgr.Instance.GetPackDef(UserDayAction.last_pay_days > NeverPaidAbove ? "50001" : "50002");

    protected override void OnPaySuccess() => ShopRecorder.Instance.SetLastBuyTime(PackKey, TimeUtils.UtcNow);
}
