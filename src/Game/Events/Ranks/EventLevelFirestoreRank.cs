namespace Zuvivi.Events;

/// <summary>The functions of the rank service and their replies. Replies hold other players' data, so none is logged.</summary>
public sealed partial class EventLevelFirestoreRank : SingletonClass<EventLevelFirestoreRank>
{
    public const string Rank_Func_Init = "rank_init";
    public const string Rank_Func_GetList = "rank_get_ranks";
    public const string Rank_Func_Update = "rank_update";
    public const string Rank_Func_GetReward = "rank_claim_rewards";
    public const string Rank_Func_UpdateProfile = "rank_update_profile";
    public const string Rank_Func_GetUserBaseInfo = "rank_get_rank_user_info";

    private static RisingOnTheChartsManager Charts => RisingOnTheChartsManager.Instance;

    public static bool IsResultOK(Dictionary<string, object?> dict) => RankJson.Text(dict, "result") == "ok";

    /// <summary>Converts a loose JSON value by writing it and reading it back.</summary>
    public static T? GetData<T>(object? value) => Json.Read<T>(Json.Write(value));

    /// <summary>Does nothing: <see cref="RisingOnTheChartsManager.RequestRankInit"/> enrols.</summary>
    public void RequestRankInit() { }

    public void ResponseRankInit(Dictionary<string, object?> resultDic)
    {
        Charts.shouldRankInit = true;
        if (resultDic.Count == 0 || resultDic.ContainsKey("result") && !IsResultOK(resultDic))
        {
            Charts.initFailCB?.Invoke();
            return;
        }
        if (!resultDic.TryGetValue("data", out object? data))
            return;
        try
        {
            if (GetData<string>(data)?.Split('-') is [var name, var group, ..] && TypeOf(name) is not RankType.None and var type)
                Charts.SetGroupID(type, group);
            Charts.initSuccessCB?.Invoke();
            LogReply(Rank_Func_Init);
        }
        catch (Exception e)
        {
            Session.Log.Info($"Response::: rank_init error, msg as follow:::{e.Message}\n{e.StackTrace}");
            Charts.initFailCB?.Invoke();
        }
    }

    public void ResponseGetRankList(Dictionary<string, object?> dict)
    {
        LogReply(Rank_Func_GetList);
        if (!IsResultOK(dict))
        {
            Charts.getRankListFailCB?.Invoke();
            return;
        }
        var type = TypeOf(RankJson.Text(dict, "rankType"));
        if (dict.TryGetValue("data", out object? data))
            Charts.SetGroupList(type, type == RankType.None ? [] : [.. RankJson.Members(data).Select(RisingOnTheChartsData.ShowData.Read)]);
        Charts.CompleteGetRankList(type);
    }

    private static void LogReply(string function) => Session.Log.Info($"Response::: {function} ");

    private static RankType TypeOf(string? name) => Enum.TryParse(name, out RankType type) && Enum.IsDefined(type) ? type : RankType.None;
}
