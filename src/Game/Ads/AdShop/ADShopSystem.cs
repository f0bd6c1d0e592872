namespace Zuvivi.Ads;

/// <summary>What watching ads buys.</summary>
public sealed partial class ADShopSystem : SingletonClass<ADShopSystem>
{
    public bool isInitData { get; set; }
    [Pending] public bool IsTodayAllCollected => true;
    [Pending] public void RefreshData(bool force) { }
}
