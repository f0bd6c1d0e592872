using System.Text.Json;
using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

/// <summary>Parses and validates one event's configuration, for the running game and for the content check.</summary>
public static class EventSettings
{
    public const int LadderSteps = 12;
    public const int HalloweenLadderSteps = 30;

    private static readonly string[] commonKeys =
    [
        "levelID",
        "textName",
        "baseScoreItem",
        "btnName",
        "noticePanelName",
        "progressPanelName",
    ];
    private static readonly string[] pointKeys = ["pointIcon", "pointTipTitle", "pointTipContent"];

    /// <summary>The configuration with its members in the forms that <see cref="KXEventManager"/> hands out. It is usable when the check has no faults.</summary>
    public static Values Read(string text, RemoteCheck check, Func<string, bool> isLevel)
    {
        check.Require(text.Length > 0, "it has no settings");
        if (text.Length == 0)
            return [];
        try
        {
            var config = Json.ReadDict(text);
            var main = Member<Values>(config, "mainSetting");
            var ladder = Member<List<Values>>(config, "progressSetting");
            var goalReward = Member<List<Values>>(config, "goalReward");
            config["mainSetting"] = main;
            config["progressSetting"] = ladder;
            config["goalReward"] = goalReward.ConvertAll(ToReward);
            config["unlockCloudGems"] = Member<Dictionary<string, int>>(config, "unlockCloudGems");

            var type = ToType(ServerUtils.GetString(main, "type"));
            foreach (string key in commonKeys.Concat(KeysOf(type)))
                check.Require(ServerUtils.GetString(main, key).Length > 0, $"mainSetting lacks {key}");
            foreach (string level in new[] { ServerUtils.GetString(main, "levelID"), ServerUtils.GetString(main, "eventSubLevelID") })
                check.Require(level.Length == 0 || isLevel(level), $"the sheet Levels_Event has no row for {level}");
            if (ServerUtils.GetString(main, "baseScoreItem") is { Length: > 0 } scoreItem)
                check.Item(scoreItem);
            var gold = Member<List<Values>>(main, "goldPassReward");
            CheckLadder(check, type, ladder, gold);
            foreach (var reward in ladder.Concat(gold).Concat(goalReward).Select(ToReward))
            {
                check.Item(reward.name);
                check.Expect(reward.num > 0, $"the reward {reward.name} has no count");
            }
            return config;
        }
        catch (JsonException e)
        {
            check.Faults.Add(e.Message);
            return [];
        }
    }

    public static KXEventType ToType(string text) =>
        Enum.TryParse(text, ignoreCase: true, out KXEventType type) ? type : KXEventType.normal;

    public static GiftReward ToReward(Values? entry) =>
        new() { name = ServerUtils.GetString(entry, "item"), num = ServerUtils.GetInt(entry, "num") };

    /// <summary>A member that is JSON, or a string that holds JSON; empty when it is missing.</summary>
    public static T Member<T>(Values values, string key)
        where T : new() => ServerUtils.GetString(values, key) is { Length: > 0 } text ? Json.Read<T>(text) ?? new() : new();

    private static void CheckLadder(RemoteCheck check, KXEventType type, List<Values> ladder, List<Values> gold)
    {
        int steps = type == KXEventType.halloween ? HalloweenLadderSteps : LadderSteps;
        check.Require(ladder.Count == steps, $"progressSetting has {ladder.Count} levels instead of {steps}");
        check.Require(type == KXEventType.halloween || gold.Count == steps, $"goldPassReward has {gold.Count} levels instead of {steps}");
        var scores = ladder.ConvertAll(static step => ServerUtils.GetInt(step, "score"));
        check.Require(
            scores.Prepend(0).Zip(scores).All(static pair => pair.First < pair.Second),
            "the scores of progressSetting must rise"
        );
    }

    private static string[] KeysOf(KXEventType type) =>
        type switch
        {
            KXEventType.ship => [.. pointKeys, "shipName", "shipMoveDir", "shipOffset", "shipEventPointItems", "shipEventPointLevels"],
            KXEventType.twin => ["eventSubLevelID"],
            KXEventType.halloween =>
            [
                .. pointKeys,
                "halloweenPointItems",
                "halloweenPointLevels",
                "halloweenPointLevelReward",
                "halloweenGroundUnlockSetting",
                "halloweenEventTomeTips",
                "halloweenEventWitchHouseTapTips",
            ],
            KXEventType.corn =>
            [
                .. pointKeys,
                "cornGrainName",
                "cornLanguageName",
                "cornEndRotationRange",
                "cornLevelPoints",
                "cornNumSpawnOnUpdate",
                "cornRandomTips",
                "cornReward",
            ],
            _ => [],
        };
}
