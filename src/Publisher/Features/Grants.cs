using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>
/// Goods that the services give to the player, through the watched document of messages. It holds one grant at a time, with an
/// id, until the game acknowledges it; the game pays an id once.
/// </summary>
internal sealed class Grants(ServiceStore store, Account account, Documents documents) : IServiceFeature
{
    public const string Collection = "messages";
    public const string Feature = "grant";

    private bool mayHaveNext = true;

    public void AddTo(ServiceTable table)
    {
        documents.Changed += () => mayHaveNext = true;
        table.Functions["level-get_message"] = _ => new JsonObject { ["result"] = "ok" };
        table.Functions["level-delete_message"] = request =>
        {
            if (Messages() is var messages && messages.Remove(request["key"]?.ToString() ?? ""))
                documents.Set(Collection, ServiceJson.Write(messages));
            return new JsonObject { ["result"] = "ok" };
        };
    }

    /// <param name="goods">Members such as "add_gem" or "add_items".</param>
    public void Send(JsonObject goods)
    {
        goods["snap"] = true;
        goods["grant_id"] = Guid.NewGuid().ToString("N");
        long number = Waiting() is [.., var last] ? long.Parse(last, CultureInfo.InvariantCulture) + 1 : 0;
        store.WriteTogether(() =>
            store.SetFact(account.Id, Feature, number.ToString("D12", CultureInfo.InvariantCulture), ServiceJson.Write(goods))
        );
        mayHaveNext = true;
    }

    public void Tick()
    {
        if (!mayHaveNext || !account.IsSignedIn)
            return;
        mayHaveNext = false;
        if (
            Waiting() is not [var next, ..]
            || Messages() is var messages && messages["snap"]?.GetValueKind() == System.Text.Json.JsonValueKind.True
        )
            return;
        foreach (var (name, member) in store.FactObject(account.Id, Feature, next) ?? [])
            messages[name] = member?.DeepClone();
        // On the disk before the game is notified of it: the game remembers only the last id.
        store.WriteTogether(() =>
        {
            store.SetFact(account.Id, Feature, next, null);
            documents.Set(Collection, ServiceJson.Write(messages));
        });
    }

    private string[] Waiting() => [.. store.FactNames(account.Id, Feature).Order(StringComparer.Ordinal)];

    private JsonObject Messages() => ServiceJson.Object(store.Document(account.Id, Collection)) ?? [];
}
