using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The play money of the shop: some at the start, one for each day played. It can't be bought.</summary>
internal sealed class Vouchers : IServiceFeature
{
    private const string DayFormat = "yyyyMMdd";

    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly Account account;
    private readonly int start;
    private readonly int eachDay;
    private readonly int most;
    private DateTime counted;

    public Vouchers(JsonObject settings, ServiceStore store, ServiceClock clock, Account account)
    {
        this.store = store;
        this.clock = clock;
        this.account = account;
        start = (int?)settings["vouchers"]?["start"] ?? 5;
        eachDay = (int?)settings["vouchers"]?["eachDay"] ?? 1;
        most = (int?)settings["vouchers"]?["most"] ?? 100;
    }

    public int Held => (int?)State?["held"] ?? start;

    public DateTime Next => clock.Now.Date.AddDays(1);

    private JsonObject? State => store.FactObject(account.Id, "voucher", "purse");

    public void AddTo(ServiceTable table)
    {
    }

    /// <summary>Gives the vouchers of a new day, once its date can be trusted.</summary>
    public void Tick()
    {
        if (!clock.IsTrusted || clock.Now.Date == counted)
            return;
        counted = clock.Now.Date;
        string today = clock.Now.ToString(DayFormat, CultureInfo.InvariantCulture);
        var state = State;
        string last = (string?)state?["day"] ?? "";
        bool isDate = DateTime.TryParseExact(last, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var paid);
        if (isDate && !clock.IsNewDay(paid))
            return;
        // Refunded vouchers may exceed the limit and are kept.
        int held = Held;
        Write(state is null || held >= most ? held : Math.Min(held + eachDay, most), today);
    }

    public void Add(int count) => Write(Held + count, (string?)State?["day"] ?? "");

    private void Write(int held, string day) =>
        store.SetFact(account.Id, "voucher", "purse", ServiceJson.Write(new JsonObject { ["held"] = held, ["day"] = day }));
}
