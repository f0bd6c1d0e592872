using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

// Gifts and cards. Each comes back the day after the player sent one, at the earliest.
internal sealed partial class Friends
{
    /// <summary>Functions that count goods as given away before the game has received the reply.</summary>
    public static readonly string[] PayingFunctions =
    [
        "social-accept_gift",
        "social-handle_gift_message",
        "social-check_gift_process",
        "card-sendcard",
        "card-receivecard",
    ];

    private int? paidInFrame;

    public void Tick()
    {
        if (paidInFrame < setup.Frame())
            WritePaid();
    }

    /// <summary>Writes what was paid as soon as the game has been notified of it and saved it, so that a crash can't pay it again.</summary>
    public void WritePaid()
    {
        if (paidInFrame is null)
            return;
        paidInFrame = null;
        Write();
        store.WriteNow();
    }

    // Lets the game tell which of several open requests is answered.
    private static JsonObject NamingCard(JsonObject request, JsonObject reply)
    {
        (reply["cardID"], reply["sendTime"]) = (Text(request, "cardID"), Text(request, "sendTime"));
        return reply;
    }

    // The neighbours take turns: those whose last gift is the oldest come first.
    private void ReturnGifts()
    {
        var owing = people
            .Select(With)
            .Where(relation => relation is { OwesGift: true, GiftWaits: false } && days.IsNew(relation.GiftSentOn));
        foreach (var relation in owing.OrderBy(static relation => relation.GiftReturnedOn).Take(giftsBackPerDay))
            (relation.OwesGift, relation.GiftWaits, relation.GiftReturnedOn) = (false, true, Today);
    }

    private JsonObject WithCounters(JsonObject reply)
    {
        reply["gift_process"] = state.GiftProgress;
        reply["gift_send_left"] = Math.Max(giftsPerDay - state.GiftsSent, 0);
        reply["gift_rec_left"] = Math.Max(giftsPerDay - state.GiftsTaken, 0);
        return reply;
    }

    private bool SendGift(Neighbour person)
    {
        var relation = With(person);
        if (!IsFriend(person) || !days.IsNew(relation.GiftSentOn) || state.GiftsSent >= giftsPerDay)
            return false;
        (relation.GiftSentOn, relation.OwesGift) = (Today, true);
        state.GiftsSent++;
        state.GiftProgress++;
        return true;
    }

    private bool TakeGift(Neighbour person)
    {
        if (!With(person).GiftWaits || state.GiftsTaken >= giftsPerDay)
            return false;
        With(person).GiftWaits = false;
        state.GiftsTaken++;
        paidInFrame = setup.Frame();
        return true;
    }

    private JsonObject DeclineGift(JsonObject request)
    {
        if (Named(request) is { } person)
            With(person).GiftWaits = false;
        return Ok();
    }

    // The game pays by the length of the list, so it holds only those who really changed.
    private JsonObject HandleGifts(JsonObject request)
    {
        if (Text(request, "op_type") is not (("1" or "2") and var kind))
            return No();
        var reply = Ok(
            new JsonArray([
                .. Listed(request, "friend_uids").Where(person => kind == "2" ? SendGift(person) : TakeGift(person)).Select(IdOf),
            ])
        );
        reply["op_type"] = kind == "2" ? 2 : 1;
        return WithCounters(reply);
    }

    private JsonObject PayProgress()
    {
        bool isFull = state.GiftProgress >= giftsForReward;
        if (isFull)
        {
            state.GiftProgress -= giftsForReward;
            paidInFrame = setup.Frame();
        }
        return new()
        {
            ["result"] = "ok",
            ["gift_process"] = state.GiftProgress,
            ["full_times"] = isFull ? 1 : 0,
        };
    }

    private bool IsDue(Relation.CardOffer offer) => days.IsNew(new DateTime(offer.Ticks));

    private JsonObject SendCard(JsonObject request)
    {
        if (Named(request, "targetUid") is not { } person || !IsFriend(person))
            return No();
        if (Array.Find(person.Cards, card => card != Text(request, "cardID")) is { } other)
            With(person).Cards.Add(new(other, clock.Now.Ticks));
        paidInFrame = setup.Frame();
        return Ok();
    }

    private JsonObject TakeCard(JsonObject request)
    {
        var offers = Named(request) is { } person ? With(person).Cards : [];
        int index = offers.FindIndex(offer =>
            IsDue(offer)
            && offer.Card == Text(request, "cardID")
            && offer.Ticks.ToString(CultureInfo.InvariantCulture) == Text(request, "sendTime")
        );
        if (index < 0)
            return No();
        offers.RemoveAt(index);
        paidInFrame = setup.Frame();
        return Ok();
    }
}
