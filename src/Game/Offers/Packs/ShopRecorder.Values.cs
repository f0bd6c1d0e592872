namespace Zuvivi.Offers;

// One reader and one writer for each value.
public sealed partial class ShopRecorder
{
    public DateTime GetLastBuyTime() => GetTime("Common", "LastBuyTime");

    public void SetLastBuyTime(DateTime time) => SetTime("Common", "LastBuyTime", time);

    public DateTime GetPackLastRefreshTime(string packKey) => GetTime(packKey, "LastRefreshTime");

    public void SetPackLastRefreshTime(string packKey, DateTime time) => SetTime(packKey, "LastRefreshTime", time);

    public int GetPackLoopIndex(string packKey) => GetInt(packKey, "loop_index");

    public void SetPackLoopIndex(string packKey, int value) => SetData(packKey, "loop_index", value);

    public int GetPackChainIndex(string packKey) => GetInt(packKey, "chain_index");

    public void SetPackChainIndex(string packKey, int value) => SetData(packKey, "chain_index", value);

    public bool GetMaxIndexPurchased(string packKey) => GetBool(packKey, "max_Index_Purchased");

    public void SetMaxIndexPurchased(string packKey, bool state) => SetData(packKey, "max_Index_Purchased", state);

    public DateTime GetLastBuyTime(string packKey) => GetTime(packKey, "LastBuyTime");

    public void SetLastBuyTime(string packKey, DateTime time) => SetTime(packKey, "LastBuyTime", time);

    public DateTime GetLastForbidTime(string packKey) => GetTime(packKey, "LastForbidTime");

    public void SetLastForbidTime(string packKey, DateTime time) => SetTime(packKey, "LastForbidTime", time);

    public string GetActivityDiamondStore_CfgId() => GetText("ActivityDiamondStore", "CfgId");

    public void SetActivityDiamondStore_CfgId(string value) => SetData("ActivityDiamondStore", "CfgId", value);

    public DateTime GetActivityDiamondStore_StartTime() => GetTime("ActivityDiamondStore", "StartTime");

    public void SetActivityDiamondStore_StartTime(DateTime time) => SetTime("ActivityDiamondStore", "StartTime", time);

    public int GetActivityDiamondStore_RefreshTimes() => GetInt("ActivityDiamondStore", "RefreshTimes");

    public void SetActivityDiamondStore_RefreshTimes(int value) => SetData("ActivityDiamondStore", "RefreshTimes", value);

    public DateTime Get_FreeChoiceStore_StartTime() => GetTime("FreeChoiceStore", "StartTime");

    public void Set_FreeChoiceStore_StartTime(DateTime time) => SetTime("FreeChoiceStore", "StartTime", time);
}
