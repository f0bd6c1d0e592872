using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>Delivers the game's push tasks as notifications, when their time comes while the window has no focus.</summary>
internal sealed class Reminders(ServiceStore store, ServiceClock clock, Account account, Presence presence) : IServiceFeature
{
    private readonly List<(DateTime Time, string Title, string Body)> waiting = [];
    private string? document;

    // Reminders due before this time are dropped, including those that came due while the game was closed.
    private DateTime checkedUntil = clock.Now;

    public void AddTo(ServiceTable table) { }

    public void Tick()
    {
        if (store.Document(account.Id, "push_notification") is var stored && !ReferenceEquals(stored, document))
            Read(document = stored);
        var now = checkedUntil = clock.Now;
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            var (time, title, body) = waiting[i];
            if (time > now)
                continue;
            waiting.RemoveAt(i);
            if (presence.Host is { HasFocus: false } host)
                host.Notify(title, body);
        }
    }

    private void Read(string? json)
    {
        waiting.Clear();
        foreach (var task in (ServiceJson.Object(json)?["task"] as JsonArray ?? []).OfType<JsonObject>())
        {
            if (
                DateTime.TryParseExact(
                    $"{task["execTime"]}",
                    "u",
                    CultureInfo.InvariantCulture,
                    DateTimeStyles.AdjustToUniversal,
                    out var time
                )
                && time > checkedUntil
            )
                waiting.Add((time, $"{task["title"]}", $"{task["body"]}"));
        }
    }
}
