using System.Globalization;

namespace Zuvivi.Social;

/// <summary>An object in a cloud function's reply. A member that is absent or has another type reads as empty.</summary>
internal readonly struct SocialReply(Dictionary<string, object?>? members)
{
    private const int LongestName = 32;

    public bool IsEmpty => members.IsNullOrEmpty();

    public IEnumerable<(string Key, SocialReply Value)> Entries =>
        (members ?? [])
            .Where(static entry => entry.Value is Dictionary<string, object?>)
            .Select(static entry => (entry.Key, Wrap(entry.Value)));

    public bool Has(string key) => members?.GetValueOrDefault(key) is not null;

    public string Text(string key) => Json.TextOf(members?.GetValueOrDefault(key)) ?? "";

    public int? IntOrNone(string key) => int.TryParse(Text(key), CultureInfo.InvariantCulture, out int value) ? value : null;

    /// <param name="absent">The default for a missing member; one that doesn't parse gives 0.</param>
    public int Int(string key, int absent = 0) => Has(key) ? IntOrNone(key) ?? 0 : absent;

    public long Long(string key) => long.TryParse(Text(key), CultureInfo.InvariantCulture, out long value) ? value : 0;

    public SocialReply? Object(string key) =>
        members?.GetValueOrDefault(key) is Dictionary<string, object?> nested ? new SocialReply(nested) : null;

    public List<SocialReply>? List(string key) => (members?.GetValueOrDefault(key) as List<object?>)?.ConvertAll(Wrap);

    /// <summary>The player's name as one line of limited length.</summary>
    public string Name(string key = "name") => string.Concat(Text(key).ReplaceLineEndings(" ").EnumerateRunes().Take(LongestName));

    public FriendData AsPlayer(string timeKey = "time")
    {
        bool wasOnline = DateTime.TryParseExact(
            Text("lastonlinetime"),
            "yyyyMMddHHmmss",
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var online
        );
        return new(
            Text("uid"),
            Name(),
            Text("image"),
            Int("gender"),
            Int("power"),
            Int("star"),
            Long(timeKey),
            Int("likes"),
            wasOnline ? (long)(online - DateTime.UnixEpoch).TotalSeconds : 0
        );
    }

    public TaskHelpData AsTask() =>
        new(
            Text("QuestID"),
            Int("NeedCount"),
            Int("TotalCount"),
            Int("RewardGroupIndex"),
            Int("FinishedRewardCount"),
            bool.TryParse(Text("IsBuyVip"), out bool isVip) && isVip,
            Long("EndTime")
        );

    private static SocialReply Wrap(object? value) => new(value as Dictionary<string, object?>);
}
