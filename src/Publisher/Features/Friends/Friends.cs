/*
 * Simulates friends for a player: neighbours from a settings file accept and make invitations,
 * return gifts and offer cards. AddTo wraps each answer in the same steps: Read loads state,
 * CatchUp applies what has become due, the answer changes state, and the result is serialized into
 * unwritten. Write stores that text at once, unless a payment is pending in paidInFrame; then
 * WritePaid does it later, and Read continues from unwritten until then. The answers therefore
 * work on state freely, but only inside that wrapper.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Zuvivi.Publisher;

/// <summary>Answers the cloud functions of friends for the neighbours. What they did meanwhile is worked out at each request.</summary>
internal sealed partial class Friends : IServiceFeature
{
    private const string Feature = "friends";
    private const string StateFact = "state";
    /// <summary>
    /// 32 characters, without I, O, 0 and 1. As 256 is a multiple of 32, a hash byte hits each of
    /// them equally often.
    /// </summary>
    private const string TagLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int TagLength = 8;
    /// <summary>
    /// With this many friends, CatchUp makes no further invitations.
    /// </summary>
    private const int FriendsWanted = 2;
    private const int ShortestWaitMinutes = 3;
    private const int LongestWaitMinutes = 10;

    /// <summary>
    /// Members at their type's default (0, false, null) are left out and get their initial value
    /// when read. A stored member must therefore not start with another value: one that starts at 5
    /// and is set to 0 would come back as 5.
    /// </summary>
    private static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    private readonly ServiceSetup setup;
    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly Account account;
    private readonly PaidDays days;
    /// <summary>
    /// The order matters: a neighbour's index decides how long it waits before accepting and when
    /// it was last online.
    /// </summary>
    private readonly Neighbour[] people;
    /// <summary>
    /// Limits gifts sent and gifts taken separately.
    /// </summary>
    private readonly int giftsPerDay;
    private readonly int giftsBackPerDay;
    private readonly int giftsForReward;
    private readonly int showcaseLikes;

    // Read anew for each request: restoring a copy replaces the stored fact.
    private FriendState state = new();

    // The state with goods whose reply the game hasn't received yet. The store gets it afterwards: a crash in between would lose them.
    private string? unwritten;

    /// <summary>
    /// Without the settings file there are no neighbours, and the limits fall back to 10 gifts a
    /// day and 30 for a reward. A missing giftsBackPerDay follows giftsPerDay.
    /// </summary>
    public Friends(ServiceSetup setup, ServiceStore store, ServiceClock clock, Account account, PaidDays days)
    {
        (this.setup, this.store, this.clock, this.account, this.days) = (setup, store, clock, account, days);
        var settings = ServiceJson.Authored<JsonObject>(setup, "neighbours.json");
        people = settings?["people"].Deserialize<Neighbour[]>(json) ?? [];
        giftsPerDay = (int?)settings?["giftsPerDay"] ?? 10;
        giftsBackPerDay = (int?)settings?["giftsBackPerDay"] ?? giftsPerDay;
        giftsForReward = (int?)settings?["giftsForReward"] ?? 30;
        showcaseLikes = (int?)settings?["showcase"]?["likes"] ?? 0;
    }

    private DateTime Today => clock.Now.Date;

    /// <summary>
    /// Derived from the account's id, so it stays the same without being stored. A hash byte of 37
    /// gives 37 % 32 = 5, the letter F.
    /// </summary>
    private string OwnTag =>
        string.Concat(
            SHA256.HashData(Encoding.UTF8.GetBytes(account.Id)).Take(TagLength).Select(value => TagLetters[value % TagLetters.Length])
        );

    public void AddTo(ServiceTable table)
    {
        Add("social-init", _ => Init());
        Add("social-friend_messages", _ => Ok(Messages()));
        Add("social-my_friends", _ => Ok(ById(people.Where(IsFriend), AsFriend)));
        Add("social-recommend_friends", _ => Ok(ById(people.Where(IsStranger), person => person.AsPlayer(setup))));
        Add("social-search_friend_by_tag", request => Search(Text(request, "tag")));
        Add("social-invite_friend", request => Named(request) is { } person && Invite(person) ? Ok(IdOf(person)) : No());
        // Invite runs while the array is built, so the reply names just those for whom it returned
        // true.
        Add("social-batch_invite", request => Ok(new JsonArray([.. Listed(request, "firebase_ids").Where(Invite).Select(IdOf)])));
        // A neighbour who is a friend already is accepted again, so a repeated request succeeds.
        // One who never invited the player is refused.
        Add("social-accept_friend", request =>
            Named(request) is { } person && (HasInvited(person) || IsFriend(person)) ? Ok(Befriend(person)) : No()
        );
        Add("social-decline_friend", request => Named(request) is { } person ? Ok(Refuse(person)) : No());
        Add("social-delete_friend", request => Named(request) is { } person ? Ok(Remove(person)) : No());
        Add("social-handle_all_message", HandleAll);
        // Only real players count as invited, and there are none.
        Add("social-confirm_invite", _ => No());
        // SendGift runs before WithCounters, so the counters in the reply include this gift.
        Add("social-send_gift", request => Named(request) is { } person && SendGift(person) ? Ok(WithCounters(IdOf(person))) : No());
        Add("social-accept_gift", request => Named(request) is { } person && TakeGift(person) ? Ok(WithCounters(IdOf(person))) : No());
        Add("social-decline_gift", DeclineGift);
        Add("social-handle_gift_message", HandleGifts);
        Add("social-check_gift_process", _ => PayProgress());
        Add("card-sendcard", request => NamingCard(request, SendCard(request)));
        Add("card-receivecard", request => NamingCard(request, TakeCard(request)));
        Add("social-like_click", request => Like(Text(request, "target_id")));
        Add("social-get_user_info", request => Named(request, "firebaseId") is { } person ? Ok(Profile(person)) : No());
        Add("social-visit_camp", request => Named(request) is { } person ? Visit(person) : No());

        void Add(string function, Func<JsonObject, JsonObject> answer) =>
            table.Functions[function] = request =>
            {
                // Read comes first because the state may have been replaced in the store, and
                // CatchUp second so that the answer sees invitations and gifts that became due
                // since the last request.
                state = Read();
                CatchUp();
                var reply = answer(request);
                unwritten = JsonSerializer.Serialize(state, json);
                // Also holds back the write when an earlier request's payment is still pending,
                // because the new text contains that payment too.
                if (paidInFrame is null)
                    Write();
                return reply;
            };
    }

    private static JsonObject Ok() => new() { ["result"] = "ok" };

    private static JsonObject Ok(JsonNode data) => new() { ["result"] = "ok", ["data"] = data };

    private static JsonObject No() => new() { ["result"] = "no" };

    private static JsonObject IdOf(Neighbour person) => new() { ["friend_uid"] = person.Uid };

    /// <summary>
    /// The uids become member names, so each may occur only once among the neighbours.
    /// </summary>
    private static JsonObject ById(IEnumerable<Neighbour> some, Func<Neighbour, JsonNode?> describe) =>
        new(some.Select(person => KeyValuePair.Create(person.Uid, describe(person))));

    /// <summary>
    /// A missing or null member gives an empty text, and the number 1 gives "1", so callers can
    /// compare either form with a string.
    /// </summary>
    private static string Text(JsonObject request, string name) => request[name]?.ToString() ?? "";

    /// <summary>
    /// Fractions are cut off. The subtraction ignores the Kind of the time, which is taken as it
    /// stands.
    /// </summary>
    private static long Seconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    private Neighbour? Named(JsonObject request, string name = "friend_uid") => Find(Text(request, name));

    private Neighbour? Find(string uid) => Array.Find(people, person => person.Uid == uid);

    /// <summary>
    /// Unknown uids are dropped and repeated ones count once: "a,b,a,x" gives a and b if x is
    /// nobody.
    /// </summary>
    private IEnumerable<Neighbour> Listed(JsonObject request, string name) =>
        Text(request, name).Split(',').Distinct().Select(Find).OfType<Neighbour>();

    /// <summary>
    /// Adds an empty relation at the first question, so even a mere check such as IsFriend can
    /// extend the state.
    /// </summary>
    private Relation With(Neighbour person) => state.With(person.Uid);

    private bool IsFriend(Neighbour person) => With(person).FriendsSince is not null;

    private bool HasInvited(Neighbour person) => With(person).InvitedAt is not null;

    /// <summary>
    /// RefusedOn isn't looked at: a refused neighbour can still be recommended and invited by the
    /// player.
    /// </summary>
    private bool IsStranger(Neighbour person) => With(person) is { FriendsSince: null, AcceptsAt: null, InvitedAt: null };

    /// <summary>
    /// Needs a text in unwritten. Clearing it afterwards sends the next Read back to the store.
    /// </summary>
    private void Write()
    {
        store.SetFact(account.Id, Feature, StateFact, unwritten);
        unwritten = null;
    }

    private FriendState Read()
    {
        // The pending text goes first. The store doesn't know of a payment yet, and reading it
        // would allow the same gift to be taken twice.
        string? text = unwritten ?? store.Fact(account.Id, Feature, StateFact);
        try
        {
            return text is null ? new() : JsonSerializer.Deserialize<FriendState>(text, json) ?? new();
        }
        catch (JsonException)
        {
            // Kept under a name of its own, because the new state will be written over the
            // unreadable one. The time in the name keeps earlier ones apart.
            store.SetFact(account.Id, Feature, $"unreadable {clock.UnixMilliseconds}", text);
            setup.Report("The stored friends can't be read and were set aside.");
            return new();
        }
    }

    private void CatchUp()
    {
        // Setting Day makes this run once for a new day, and after a long absence there is just
        // one round of returned gifts. GiftProgress carries over.
        if (days.IsNew(state.Day))
        {
            (state.Day, state.GiftsSent, state.GiftsTaken) = (Today, 0, 0);
            ReturnGifts();
        }
        foreach (var person in people)
        {
            var relation = With(person);
            // Comparisons with null are false, so neighbours without an appointment are skipped.
            // Waits last ten minutes at most; an appointment over a day ahead means that the clock
            // was set back, and it is kept at once instead of much later.
            if (relation.AcceptsAt <= clock.Now || relation.AcceptsAt > clock.Now.AddDays(1))
                Befriend(person);
        }
        // Counted after the loop, so friends just made are included.
        if (people.Count(IsFriend) >= FriendsWanted)
            return;
        // The filter is evaluated person by person, but setting InvitedAt affects only the current
        // one, so the rest are still judged correctly.
        foreach (var person in people.Where(person => person.Invites && IsStranger(person) && days.IsNew(With(person).RefusedOn)))
            With(person).InvitedAt = clock.Now;
    }

    /// <summary>
    /// "target_send" lists those whom SendGift would refuse because they had their gift today.
    /// </summary>
    private JsonObject Init() =>
        Ok(
            WithCounters(
                new JsonObject
                {
                    ["tag"] = OwnTag,
                    // Friends return a like.
                    ["likes"] = people.Count(person => IsFriend(person) && With(person).IsLiked),
                    ["friendcount"] = people.Count(IsFriend),
                    ["task_assist"] = 0,
                    ["target_send"] = string.Join(
                        ',',
                        people.Where(person => !days.IsNew(With(person).GiftSentOn)).Select(person => person.Uid)
                    ),
                    ["recentlikecount"] = 0,
                    ["messages"] = Messages(),
                }
            )
        );

    private JsonObject Messages()
    {
        var messages = new JsonObject();
        foreach (var person in people)
        {
            var relation = With(person);
            if (relation.InvitedAt is { } time)
                Add("invite", Seconds(time));
            if (relation.GiftWaits)
                Add("gift", Seconds(Today));
            // The stamp is the offer's exact Ticks, not seconds, because TakeCard finds the offer
            // by comparing "sendTime" with them.
            foreach (var offer in relation.Cards.Where(IsDue))
                Add("card", offer.Ticks)["cardid"] = offer.Card;

            JsonObject Add(string type, long stamp)
            {
                var message = person.AsPlayer(setup);
                (message["type"], message["time"], message["timestamp"]) = (type, stamp, stamp);
                // Messages are only added, so the count gives the next free number: after "1" and
                // "2" comes "3".
                messages[$"{messages.Count + 1}"] = message;
                return message;
            }
        }
        return messages;
    }

    private JsonObject AsFriend(Neighbour person)
    {
        var friend = person.AsPlayer(setup);
        friend["time"] = Seconds(With(person).FriendsSince ?? clock.Now);
        friend["likes"] = LikesOf(person);
        // The order of the friend list changes from day to day.
        int hoursAgo = (Array.IndexOf(people, person) + Today.DayOfYear) % people.Length;
        // With five neighbours, index 1 on day 33 of the year gives 34 % 5 = 4 hours ago, and 0
        // hours the next day.
        friend["lastonlinetime"] = clock.Now.AddHours(-hoursAgo).ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        return friend;
    }

    private JsonObject Search(string tag) =>
        Array.Find(people, person => person.Tag.Equals(tag, StringComparison.OrdinalIgnoreCase)) is { } found
            ? Ok(found.AsPlayer(setup))
            : new() { ["result"] = "no", ["message"] = "Not Found" };

    /// <summary>
    /// False only for someone who is a friend already. Inviting again while the answer is pending
    /// returns true but keeps the first appointment, so it can't postpone it.
    /// </summary>
    private bool Invite(Neighbour person)
    {
        if (IsFriend(person))
            return false;
        // Mutual invitations make friends at once. Otherwise the wait follows from the index: 0,
        // 1, 2 and 3 give 3, 6, 9 and 4 minutes, never more than 10.
        if (HasInvited(person))
            Befriend(person);
        else
            With(person).AcceptsAt ??= clock.Now.AddMinutes(
                ShortestWaitMinutes + Array.IndexOf(people, person) * 3 % (LongestWaitMinutes - ShortestWaitMinutes + 1)
            );
        return true;
    }

    /// <summary>
    /// Can be repeated: the first date of the friendship stays. Clearing both invitations keeps
    /// CatchUp from handling the neighbour again.
    /// </summary>
    private JsonObject Befriend(Neighbour person)
    {
        var relation = With(person);
        relation.FriendsSince ??= clock.Now;
        relation.AcceptsAt = relation.InvitedAt = null;
        return AsFriend(person);
    }

    /// <summary>
    /// Without the day in RefusedOn, CatchUp could renew the invitation at the very next request.
    /// </summary>
    private JsonObject Refuse(Neighbour person)
    {
        (With(person).InvitedAt, With(person).RefusedOn) = (null, Today);
        return IdOf(person);
    }

    /// <summary>
    /// GiftSentOn stays, so making friends again doesn't allow a second gift on the same day.
    /// Refuse keeps the neighbour from inviting again today.
    /// </summary>
    private JsonObject Remove(Neighbour person)
    {
        var relation = With(person);
        (relation.FriendsSince, relation.OwesGift, relation.GiftWaits) = (null, false, false);
        return Refuse(person);
    }

    private JsonObject HandleAll(JsonObject request)
    {
        if (Text(request, "msg_type") != "invite")
            return No();
        bool accepts = Text(request, "op_type") == "1";
        var handled = new JsonArray();
        // HasInvited is checked just before each neighbour is handled, so clearing InvitedAt in
        // the loop skips nobody.
        foreach (var person in people.Where(HasInvited))
        {
            if (!accepts)
                Refuse(person);
            // The cast selects the JsonArray.Add that takes a node, not the generic one.
            handled.Add((JsonNode)(accepts ? Befriend(person) : person.AsPlayer(setup)));
        }
        var reply = Ok(handled);
        (reply["msg_type"], reply["op_type"]) = ("invite", accepts ? 1 : 0);
        return reply;
    }
}
