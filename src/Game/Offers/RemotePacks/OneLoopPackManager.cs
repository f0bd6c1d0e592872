namespace Zuvivi.Offers;

/// <summary>A sequence of remote packs that is bought once through.</summary>
public sealed partial class OneLoopPackManager() : RemotePackManager("oneLoopPack_SaveID_", "BuyOneLoopPack")
{
    public static OneLoopPackManager Instance => Session.Of<OneLoopPackManager>();

    protected override string RemoteValue => RemoteConfig.Instance.TryGet_LoopPackJson;

    protected override bool IsUnlocked => DrawnObject.TotalZuviviPower > 19 || IsWon("Level_2_2_Challenge");

    protected override bool IsOffered => true;

    protected override int CurrentIndex => Records.GetOneloopPackIndex();

    protected override void RecordPurchase(PremiumCurrencyPackDefinition pack) => Records.SetOneloopPackIndex(CurrentIndex + 1);
}
