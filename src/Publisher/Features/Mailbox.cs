/*
 * Delivers mails in two steps. Send and Welcome use PutAside to store each mail as a fact named by
 * its id. Join, registered to run before the document of mails is read, first queues the welcome
 * if it is due, then moves the waiting facts into the document. A mail is thus either in the queue
 * or in the document, and a new id must be free in both.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>
/// Mails to the player. They are queued and merged into the document of mails when the game reads it, because the
/// game writes the whole document back after each read.
/// </summary>
internal sealed class Mailbox(ServiceStore store, ServiceClock clock, Account account) : IServiceFeature
{
    public const string Collection = "user_mails";

    private const string feature = "mail";

    // Constant, so that the game recognises a welcome that comes again after a crash.
    private const long WelcomeId = 1;
    private const int WelcomeDays = 30;
    private const int WelcomeGems = 20;

    public void AddTo(ServiceTable table) => table.BeforeRead[Collection] = Join;

    /// <param name="title">A term, or the text itself.</param>
    /// <param name="value">Stands for {0} in the content.</param>
    /// <param name="gifts">Goods by name: a currency or an item.</param>
    public void Send(string title, string content, int days = 30, string value = "", params (string Name, int Count)[] gifts)
    {
        // The time serves as the id. If 1000 is taken, by a waiting mail or one in the document,
        // the mail gets 1001; otherwise it would replace the other one.
        long id = clock.UnixMilliseconds;
        var document = ServiceJson.Object(store.Document(account.Id, Collection));
        while (store.Fact(account.Id, feature, Text(id)) is not null || document?.ContainsKey(Text(id)) == true)
            id++;
        PutAside(id, "default", title, content, days, value, gifts);
    }

    private void PutAside(
        long id,
        string type,
        string title,
        string content,
        int days,
        string value,
        params (string Name, int Count)[] gifts
    )
    {
        // Thirty days are 2,592,000,000 milliseconds, more than an int holds, so the sum is made
        // with long.
        long time = clock.UnixMilliseconds;
        store.SetFact(
            account.Id,
            feature,
            Text(id),
            ServiceJson.Write(
                new JsonObject
                {
                    ["type"] = type,
                    ["id"] = id,
                    ["record_time"] = Text(time),
                    ["expired_time"] = Text(time + (long)TimeSpan.FromDays(days).TotalMilliseconds),
                    ["is_read"] = false,
                    ["subtype"] = "coralune!",
                    ["title"] = title,
                    ["content"] = content,
                    ["received"] = false,
                    ["gift"] = new JsonArray([
                        .. gifts.Select(gift => (JsonNode)new JsonObject { ["name"] = gift.Name, ["num"] = gift.Count }),
                    ]),
                    ["para1"] = "null",
                    ["para2"] = "null",
                    ["customJson"] = value.Length > 0 ? ServiceJson.Write(new JsonObject { ["value"] = value }) : "",
                }
            )
        );
    }

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    private void Welcome() =>
        store.Together(() =>
        {
            // This mark outlasts the mail's stay in the queue. Checking the queue instead would
            // send the welcome again after Join has emptied it.
            if (store.Fact(account.Id, "welcome", "sent") is not null)
                return;
            store.SetFact(account.Id, "welcome", "sent", "true");
            PutAside(WelcomeId, "welcome", "Mail/Welcome", "Mail/Welcome_Text", WelcomeDays, "", ("gems", WelcomeGems));
        });

    private void Join()
    {
        // Must come before the names are read, so that the welcome is delivered with this very
        // read.
        Welcome();
        // The array fixes the names before the loop below removes the facts.
        var waiting = store.FactNames(account.Id, feature).Order(StringComparer.Ordinal).ToArray();
        // With nothing waiting, the document isn't rewritten.
        if (waiting.Length == 0)
            return;
        var document = ServiceJson.Object(store.Document(account.Id, Collection)) ?? new JsonObject { ["users"] = new JsonArray() };
        // Removing the facts and writing the document belong together: a stop between them could
        // lose mails.
        store.Together(() =>
        {
            foreach (string id in waiting)
            {
                // Assigning by id replaces a mail that is there already, so a welcome that comes
                // again doesn't appear twice.
                document[id] = store.FactObject(account.Id, feature, id);
                store.SetFact(account.Id, feature, id, null);
            }
            store.SetDocument(account.Id, Collection, "", ServiceJson.Write(document));
        });
    }
}
