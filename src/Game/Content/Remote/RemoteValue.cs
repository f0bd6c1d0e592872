using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>Reads remote values that have a form.</summary>
public static class RemoteValue
{
    /// <returns>Null, with an error report, for a text that is cut, has another form or names something unknown.</returns>
    public static T? Parse<T>(string key, string text) where T : class, IRemoteValue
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
        Session.Log.Error($"The remote value {key} is ignored: {string.Join("; ", check.Faults)}");
        return null;
    }

    /// <summary>Looks names up in the running game.</summary>
    internal sealed class GameCheck : RemoteCheck
    {
        protected override bool IsReward(string name) =>
            MatchObjectDefinition.GetDefinition(UIUtil.GetGiftRewardShowTemplateName(new GoodsData(GameUtil.CheckSpecialName(name), 1).goodsName)) is not null;

        protected override bool IsTemplate(string name) => Resources.Has<SceneObject>(name);
    }
}
