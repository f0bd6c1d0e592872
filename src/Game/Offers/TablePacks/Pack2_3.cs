namespace Zuvivi.Offers;

/// <summary>When the elves sleep: honey that makes them tireless.</summary>
public sealed class Pack2_3 : Pack2
{
    public override string PackKey => "ElfInfiniteStaminaPack";

    public override void SetPack() =>
        packDef = Shop_2_Mgr.Instance.GetPackDef(
            UserDayAction.last_pay_days switch
            {
                >= 30 => "50003",
                >= 7 => "50004",
                _ => "50005",
            }
        );
}
