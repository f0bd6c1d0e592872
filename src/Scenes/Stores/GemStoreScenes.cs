namespace Zuvivi.Scenes;

/// <summary>The gem store, with a period such as the merge challenge hands over.</summary>
internal static class GemStoreScenes
{
    [Scene("gem-store")]
    public static void GemStore()
    {
        var store = ActivityDiamondStoreMgr.Instance;
        store.SetRemoteCfg(
            new ActivityDiamondStoreCfgData(
                new Dictionary<string, object?>
                {
                    ["CfgId"] = "scene",
                    ["StartTime"] = TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.Date),
                    ["EndTime"] = TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.Date.AddDays(4)),
                    ["RefreshCostList"] = "[0,5,10]",
                    ["Type1_num"] = 3,
                    ["Type2_num"] = 3,
                    ["GoodGroupId"] = "store",
                    ["OpenAndroidVersion"] = "1.0.0",
                }
            )
        );
        store.CheckActivityIsOpen();
        foreach (int position in new[] { 1, 4, 4 })
            if (store.GetLeft(store.GetCardData(store.GetItems()[position])!) > 0)
                store.OnBuySuccess(store.GetItems()[position]);
        PackManager.OpenGiftCenter(PackManager.PackKind.ActivityDiamondStore);
    }
}
