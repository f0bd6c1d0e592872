using System.Text.Json;

namespace Zuvivi.Seasonal;

/// <summary>The remote value of October's activity: its window in UTC hours, and its packs.</summary>
[RemoteValue(Halloween2024Manager.RemoteKey)]
public sealed class Halloween2024Config : IRemoteValue
{
    public string? openTime;
    public string? endTime;

    /// <summary>A list of packs, or a JSON string that holds one.</summary>
    public JsonElement pack;

    public List<Halloween2024PackData> ReadPacks()
    {
        string text = pack.ToString();
        var packs = new List<Halloween2024PackData>();
        foreach (var texts in (text.Length > 0 ? Json.Read<List<Dictionary<string, string?>?>>(text) : null) ?? [])
        {
            var data = new Halloween2024PackData();
            data.LoadConfig(
                texts?.GetValueOrDefault("base") ?? "",
                texts?.GetValueOrDefault("pack") ?? "",
                texts?.GetValueOrDefault("condition") ?? ""
            );
            if (data.ID.Length > 0)
                packs.Add(data);
        }
        return packs;
    }

    public void Check(RemoteCheck check)
    {
        var start = Halloween2024Manager.ParseDate(openTime, Halloween2024Manager.HourFormat);
        check.Require(
            start > DateTime.MinValue && start < Halloween2024Manager.ParseDate(endTime, Halloween2024Manager.HourFormat),
            "openTime and endTime name no period"
        );
        var packs = ReadPacks();
        foreach (var data in packs)
        {
            check.Price(data.PayId);
            check.Term(data.DescKey);
            data.Goods.ForEach(reward => check.Item(reward.name));
            check.Expect(data.NextId.Length == 0 || packs.Exists(next => next.ID == data.NextId), $"no pack is called \"{data.NextId}\"");
        }
    }
}
