namespace Zuvivi.Ads;

/// <summary>The camp's ad shop.</summary>
public sealed class ADShopSystem : AdShopBase<ADShopSystem>
{
    public bool IsTodayAllCollected => AreAllUsedUp;

    protected override Dictionary<string, ADShop_Task> ReadTable() => RemoteConfig.Instance.TryGetADShopDict;

    protected override SaveData_ADShop? ReadRecord() => QVSaveLoad.LoadADShop();

    protected override void WriteRecord(SaveData_ADShop record) => QVSaveLoad.SaveADShop(record);
}
