using System.Globalization;
using System.Text.Json;
using Section = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Seasonal;

// The week's configuration, which the game writes itself once in a run.
public sealed partial class FridayActiveManager
{
    internal const string DocumentId = "activity_friday";

    private const string RewardKey = "reward_cfg";

    private const string RewardTable = """
        {"finalRewards":["Life_Orb_4_Root,1","Dreamflower_4,1","Magic_Coin_3_Root,1"],
         "rewards":["Dreamflower_2,1,3","Green_Tree_1,1,3","Topsoil,1,6","Bush_1,1,6","Water_1,1,12"]}
        """;

    // As parsed, with the window that all players share.
    private ExtraActivityConfig? orginActiveConfig;

    /// <summary>Keeps a setting of an entry; the name of a reward table is replaced by the table.</summary>
    public static void DealWithConfig(string key, ExtraActivityConfig activityConfig, Section dict)
    {
        if (
            key == RewardKey
            && dict.GetValueOrDefault(RewardKey) is Section tables
            && tables.GetValueOrDefault(activityConfig.TryGetConfig(key)) is Section { Count: > 0 } table
        )
            activityConfig.otherCfg[key] = Json.Write(table);
    }

    public void RequestConfig()
    {
        if (Registry.GetActivityConfig(ExtraActivityType.FridayActivity) is not null)
            return;
        var friday = TimeUtils.GetMondayDateNow().AddDays(4).AddHours(8);
        string dates = Json.Write(TimeAboutEvent.Of(friday.AddDays(-1), friday, friday.AddDays(1)));
        ParseConfig(
            $$"""{"base_cfg":[{"open_version":"9.0.9","dates":{{dates}},"reward_cfg":"reward_cfg_01"}],"reward_cfg":{"reward_cfg_01":{{RewardTable}} } }"""
        );
    }

    public void ParseConfig(string json)
    {
        var dict = Json.ReadDict(json);
        var entries = (dict.GetValueOrDefault("base_cfg") as List<object?> ?? []).OfType<Section>().ToList();
        if (entries.Count == 0 || entries.Exists(static entry => entry.GetValueOrDefault("dates") is Section { Count: 0 }))
            return;
        var configs = entries.ConvertAll(entry => ReadEntry(entry, dict));
        NetworkHelper.TryExecuteWithServerTime(_ =>
        {
            if (configs.Find(static each => TimeUtils.IsSameWeekToNow(each.GetEndTime()) && each.IsActive()) is not { } config)
                return;
            orginActiveConfig = activeConfig = config;
            Registry.SetActivityConfig(DocumentId, config);
            CheckActiveRecord();
            SetActiveData();
        });
    }

    /// <summary>Reads the rewards of the configuration in force.</summary>
    public void SetActiveData()
    {
        if (activeConfig is null)
            return;
        try
        {
            var table = Json.Read<Dictionary<string, List<string>>>(activeConfig.TryGetConfig(RewardKey)) ?? [];
            var levels = table["rewards"];
            (finalRewards, rewards, rewardStartNums) = (
                table["finalRewards"].ConvertAll(Reward),
                levels.ConvertAll(Reward),
                levels.ConvertAll(static text => Number(text, 2))
            );
        }
        catch (Exception e) when (e is JsonException or FormatException or KeyNotFoundException)
        {
            Session.Log.Error("-- Parse Json Error!!" + e);
        }

        static GiftReward Reward(string text) => new(text.Split(',')[0], Number(text, 1));

        static int Number(string text, int position) =>
            int.Parse(text.Split(',').ElementAtOrDefault(position) ?? "", CultureInfo.InvariantCulture);
    }

    private static ExtraActivityConfig ReadEntry(Section entry, Section whole)
    {
        var config = new ExtraActivityConfig { openVersion = ServerUtils.GetString(entry, "open_version") };
        if (entry.GetValueOrDefault("dates") is Section dates)
            config.date = new(
                ServerUtils.GetString(dates, "notice"),
                ServerUtils.GetString(dates, "start"),
                ServerUtils.GetString(dates, "end")
            );
        foreach (var (key, value) in entry.Where(static setting => setting.Key is not ("dates" or "open_version")))
        {
            config.otherCfg[key] = value;
            DealWithConfig(key, config, whole);
        }
        return config;
    }
}
