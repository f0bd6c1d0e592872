using System.Text.Json.Nodes;

namespace Zuvivi.Cloud;

/// <summary>Tester's commands that make the services send grants.</summary>
internal static class GrantCommands
{
    private static readonly Dictionary<string, string> currencies = new()
    {
        ["gems"] = "add_gem",
        ["coins"] = "add_gold",
        ["stone"] = "add_stone",
        ["energy"] = "add_energy",
    };

    [Command("server-grant", "server-grant gems 50: the services send gems, coins, stone, energy or an item")]
    internal static void Grant(string what, int amount)
    {
        if (NorvikSdk.Own is not { } services)
            throw new CommandException("The services aren't running.");
        if (currencies.TryGetValue(what, out string? key))
            services.Grant(new JsonObject { [key] = amount });
        else if (MatchObjectDefinition.TryGetValue(what, out _))
            services.Grant(new JsonObject { ["add_items"] = new JsonArray(new JsonObject { ["item"] = what, ["num"] = amount }) });
        else
            throw new CommandException($"{what} is neither an item nor one of {string.Join(", ", currencies.Keys)}.");
    }

    [Command("vouchers", "vouchers 10: adds to the purse of the shop's play money")]
    internal static void AddVouchers(int count) =>
        (NorvikSdk.Own ?? throw new CommandException("The services aren't running.")).AddVouchers(count);
}
