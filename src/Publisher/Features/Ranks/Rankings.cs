using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>
/// Rank groups for events and charts: one for each run, filled with rivals. The player's score comes from the documents
/// that the game writes, and the place is paid by mail, once, when the run is over.
/// </summary>
internal sealed class Rankings : IServiceFeature
{
    private const string Running = "rank";
    private const string Finished = "rank-finished";
    private const string EventKind = "Event";
    private const string EventDocument = "event_rank_data";
    private const string ChartDocuments = "new_player_rank_data_";
    private const int MailDays = 30;

    // The game uploads an event's score a few seconds after it was made.
    private static readonly TimeSpan grace = TimeSpan.FromSeconds(10);
    private static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web);

    private readonly ServiceSetup setup;
    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly Account account;
    private readonly RemoteValues remote;
    private readonly Mailbox mailbox;
    private readonly Dictionary<string, RankKind> kinds;
    private readonly Rivals rivals;

    public Rankings(
        ServiceSetup setup,
        ServiceStore store,
        ServiceClock clock,
        Account account,
        RemoteValues remote,
        Mailbox mailbox,
        Documents documents
    )
    {
        (this.setup, this.store, this.clock, this.account, this.remote, this.mailbox) = (setup, store, clock, account, remote, mailbox);
        var settings = ServiceJson.Authored<JsonObject>(setup, "rivals.json");
        kinds = settings?["kinds"].Deserialize<Dictionary<string, RankKind>>(json) ?? [];
        rivals = new Rivals(settings?["names"].Deserialize<string[]>(json) ?? [], ((int?)settings?["members"] ?? 20) - 1, setup.NameOf);
        documents.Written += TakeScore;
    }

    /// <summary>Comes after the mailbox and the friends, whose answers it adds to.</summary>
    public void AddTo(ServiceTable table)
    {
        table.Functions["eventrank-try_get_group"] = request => Reply(EventGroup(request)?.Id);
        table.Functions["eventrank-get_group_list"] = request => Reply(EventGroup(request) is { } group ? List(group) : null);
        table.Functions["rank_init"] = request => Reply(ChartGroup(request) is { } group ? $"{group.Kind}-{group.Id}" : null);
        table.Functions["rank_get_ranks"] = request =>
        {
            var reply = Reply(ChartGroup(request) is { } group ? List(group) : null);
            reply["rankType"] = Text(request, "rankType");
            return reply;
        };
        var neighbour = table.Functions["social-get_user_info"];
        table.Functions["social-get_user_info"] = request =>
            RivalProfile(Text(request, "firebaseId")) is { } profile ? Reply(profile) : neighbour(request);
        // Mails reach the game only when it reads them, so that is early enough, also after a run that ended while it was closed.
        table.BeforeRead[Mailbox.Collection] = PayEndedRuns + table.BeforeRead[Mailbox.Collection];
    }

    private static string Text(JsonObject values, string name) => $"{values[name]}";

    private static JsonObject Reply(JsonNode? data) =>
        data is null ? new() { ["result"] = "no" } : new() { ["result"] = "ok", ["data"] = data };

    private RankGroup? EventGroup(JsonObject request) => Group(request, EventKind, Text(request, "eventName"), "u");

    private RankGroup? ChartGroup(JsonObject request) => Group(request, Text(request, "rankType"), Text(request, "key"), "yyyyMMddHHmmss");

    // The id is derived from the run, so a group that was lost with the store is recreated as it was. An ended run can't be joined.
    private RankGroup? Group(JsonObject request, string kind, string name, string timeFormat)
    {
        const DateTimeStyles universal = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        if (
            !kinds.ContainsKey(kind)
            || !DateTime.TryParseExact(Text(request, "endTime"), timeFormat, CultureInfo.InvariantCulture, universal, out var end)
        )
            return null;
        string id = $"g{(uint)(Rivals.Draw($"{account.Id}/{name}/{end.Ticks}") * uint.MaxValue):X8}";
        if ((Read(Running, id) ?? Read(Finished, id)) is { } known)
            return known;
        if (end <= clock.Now)
            return null;
        string uid = Text(request, "uid") is { Length: > 0 } named ? named : account.Id;
        Write(
            Running,
            new()
            {
                Id = id,
                Kind = kind,
                Name = name,
                End = end,
                Scale = Math.Max(1, PlaceRewards.Number(Text(request, "scale"))),
                Own = new(uid, "", "", 0, clock.Now),
            }
        );
        TakeScore(kind == EventKind ? EventDocument : ChartDocuments + kind);
        return Read(Running, id);
    }

    // The score is copied into its group, because the next event or challenge writes over the document.
    private void TakeScore(string collection)
    {
        bool isEvent = collection == EventDocument;
        if (
            !isEvent && !collection.StartsWith(ChartDocuments, StringComparison.Ordinal)
            || ServiceJson.Object(store.Document(account.Id, collection)) is not { } entry
        )
            return;
        if (
            Read(Running, Text(entry, isEvent ? "groupid" : "groupID")) is not { } group
            || IsOver(group)
            || group.Name != Text(entry, isEvent ? "eventName" : "lastRankKey")
        )
            return;
        int score = Math.Max(group.Own.Score, PlaceRewards.Number(Text(entry, isEvent ? "score" : "point")));
        Write(
            Running,
            group with
            {
                Own = new(
                    Text(entry, "uid"),
                    Text(entry, "name"),
                    Text(entry, "avatar"),
                    score,
                    score > group.Own.Score ? clock.Now : group.Own.Updated
                ),
            }
        );
    }

    private bool IsOver(RankGroup group) => clock.Now > group.End + grace;

    private List<Standing> Standings(RankGroup group) =>
        [
            .. rivals
                .At(clock.Now, group, kinds[group.Kind])
                .Append(group.Own)
                .OrderByDescending(static one => one.Score)
                .ThenBy(static one => one.Updated),
        ];

    private JsonObject List(RankGroup group)
    {
        var list = new JsonObject();
        foreach (var (i, one) in Standings(group).Index())
        {
            var member = new JsonObject
            {
                ["uid"] = one.Uid,
                ["name"] = one.Name,
                ["score"] = $"{one.Score}",
                ["avatar"] = one.Avatar,
                ["updatetime"] = one.Updated.ToString("u", CultureInfo.InvariantCulture),
            };
            if (group.Kind == EventKind)
                (member["groupid"], member["eventName"], member["isRobot"]) = (group.Id, group.Name, one == group.Own ? "false" : "true");
            else
                (member["groupID"], member["lastRankKey"]) = (group.Id, group.Name);
            list[$"{i + 1}"] = member;
        }
        return list;
    }

    private JsonObject? RivalProfile(string uid)
    {
        if (
            !uid.StartsWith(Rivals.Prefix, StringComparison.Ordinal)
            || uid[Rivals.Prefix.Length..].Split('R') is not [var id, var digits]
            || (Read(Running, id) ?? Read(Finished, id)) is not { } group
        )
            return null;
        int number = PlaceRewards.Number(digits);
        return rivals.At(clock.Now, group, kinds[group.Kind]).ElementAtOrDefault(number) is { } rival
            ? rivals.Profile(rival, number, kinds[group.Kind])
            : null;
    }

    private void PayEndedRuns()
    {
        if (!clock.IsTrusted)
            return;
        foreach (string id in store.FactNames(account.Id, Running).ToArray())
            if (Read(Running, id) is { } group && IsOver(group))
                store.WriteTogether(() => Pay(group));
    }

    // The group stays as finished, so that a clock that is set back can't open and pay it again.
    private void Pay(RankGroup group)
    {
        store.SetFact(account.Id, Running, group.Id, null);
        Write(Finished, group);
        var kind = kinds[group.Kind];
        int place = Standings(group).IndexOf(group.Own) + 1;
        var rewards = ServiceJson.Object(remote.Find(kind.Rewards));
        var goods =
            group.Kind == EventKind
                ? PlaceRewards.OfEvent(rewards?[group.Name] as JsonObject, place)
                : PlaceRewards.OfChart(rewards?["rank_reward"] as JsonArray, place);
        if (goods.Length > 0 && group.Own.Score >= Rivals.LeastScore)
            mailbox.Send("RankUI/Place/Title", kind.Mail, MailDays, $"{place}", goods);
    }

    private RankGroup? Read(string feature, string id)
    {
        if (store.Fact(account.Id, feature, id) is not { } text)
            return null;
        try
        {
            return JsonSerializer.Deserialize<RankGroup>(text, json) is { } group && kinds.ContainsKey(group.Kind) ? group : null;
        }
        catch (JsonException error)
        {
            store.SetFact(account.Id, feature + "-damaged", id, text);
            store.SetFact(account.Id, feature, id, null);
            setup.Report($"The rank group {id} can't be read and was set aside: {error.Message}");
            return null;
        }
    }

    private void Write(string feature, RankGroup group) =>
        store.SetFact(account.Id, feature, group.Id, JsonSerializer.Serialize(group, json));
}
