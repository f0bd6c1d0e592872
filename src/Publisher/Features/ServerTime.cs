using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>Tells the game the time.</summary>
internal sealed class ServerTime(ServiceClock clock) : IServiceFeature
{
    public void AddTo(ServiceTable table) =>
        table.Functions["date"] = _ => clock.IsTrusted ? new JsonObject { ["value"] = clock.UnixMilliseconds } : null; // no reply: the game goes on as if it were offline
}
