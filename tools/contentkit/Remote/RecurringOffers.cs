namespace Zuvivi.Tools.Contents;

/// <summary>The packs of every other week: their days, and that each value has its switch.</summary>
internal sealed class RecurringOffers : ISchedule, IContentCheck
{
    private const string Switch = "_isOpen";

    private static readonly (string Key, OfferRhythm Rhythm)[] offers =
    [
        (InfinityConfigData.Key, InfinityPackManager.Rhythm),
        (LimitCumulativeConfig.Key, LimitCumulativeManager.Rhythm),
        (ThreeChooseOneConfig.Key, ThreeChooseOneManager.Rhythm),
    ];

    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content) =>
        from offer in offers
        where
            Value(content, offer.Key) is not null
            && bool.TryParse(Value(content, offer.Key + Switch), out bool isOn)
            && isOn
            && offer.Rhythm.IsOpen(time, DateTime.UnixEpoch)
        select new ScheduleEntry(offer.Key, offer.Rhythm.End(time, DateTime.UnixEpoch));

    public void Run(GameContent content, FaultList faults)
    {
        foreach (
            var (key, _) in offers.Where(offer =>
                Value(content, offer.Key) is not null != bool.TryParse(Value(content, offer.Key + Switch), out _)
            )
        )
            faults.Add(Path.Combine(content.Folder, "services", "remote"), 1, 1, $"{key} and {key}{Switch} (true or false) go together");
    }

    private static string? Value(GameContent content, string key) =>
        (content.Services.Joined.GetValueOrDefault("remote.json") as System.Text.Json.Nodes.JsonObject)?[key]?.ToString();
}
