using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>Reads remote values that have a form.</summary>
public static class RemoteValue
{
    /// <returns>Null, with an error report, for a text that is cut, has another form or names something unknown.</returns>
    public static T? Parse<T>(string key, string text)
        where T : class, IRemoteValue
    {
        var check = new GameCheck();
        T? value = null;
        try
        {
            value = Json.Read<T>(text);
            check.Member(value, "the value");
        }
        catch (JsonException e)
        {
            check.Faults.Add(e.Message);
        }
        if (check.Faults.Count == 0)
            return value;
        ReportIgnored(key, string.Join("; ", check.Faults));
        return null;
    }

    /// <summary>Reads a value that has no schema of its own. Null, with an error report, when it can't be parsed.</summary>
    public static T? ReadPlain<T>(string key, string text)
        where T : class
    {
        try
        {
            return Json.Read<T>(text);
        }
        catch (JsonException e)
        {
            ReportIgnored(key, e.Message);
            return null;
        }
    }

    /// <summary>Reports a value that can't be used. Features ask again and again, so the same fault is reported once.</summary>
    internal static void ReportIgnored(string key, string fault)
    {
        if (Session.Of<State>().Reported.Add(key + fault))
            Session.Log.Error($"The remote value {key} is ignored: {fault}");
    }

    private sealed class State
    {
        public readonly HashSet<string> Reported = [];
    }

    /// <summary>Looks names up in the running game.</summary>
    internal sealed class GameCheck : RemoteCheck
    {
        protected override bool IsReward(string name) =>
            MatchObjectDefinition.GetDefinition(
                UIUtil.GetGiftRewardShowTemplateName(new GoodsData(GameUtil.CheckSpecialName(name), 1).goodsName)
            )
                is not null;

        protected override bool IsTemplate(string name) => Resources.Has<SceneObject>(name);
    }
}
