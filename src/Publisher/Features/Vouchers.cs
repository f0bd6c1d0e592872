using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The play money of the shop: some at the start, one for each day played. It can't be bought.</summary>
internal sealed class Vouchers : IServiceFeature
{
    private const string DayFormat = "yyyyMMdd";
    private const string Feature = "voucher";
    private const string PurseFact = "purse";

    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly Account account;
    private readonly PaidDays days;
    private readonly int start;
    private readonly int eachDay;
    private readonly int most;

    // The purse as it was when the day was counted. A copy that is taken over brings another one.
    private (DateTime Day, string? Purse) counted;

    public Vouchers(JsonObject settings, ServiceStore store, ServiceClock clock, Account account, PaidDays days)
    {
        this.store = store;
        this.clock = clock;
        this.account = account;
        this.days = days;
        start = (int?)settings["vouchers"]?["start"] ?? 5;
        eachDay = (int?)settings["vouchers"]?["eachDay"] ?? 1;
        most = (int?)settings["vouchers"]?["most"] ?? 100;
    }

    public int Held => (int?)State?["held"] ?? start;

    public DateTime Next => days.Next;

    private string? Purse => store.Fact(account.Id, Feature, PurseFact);

    private JsonObject? State => ServiceJson.Object(Purse);

    public void AddTo(ServiceTable table) { }

    /// <summary>Gives the vouchers of a new day, once its date can be trusted.</summary>
    public void Tick()
    {
        if (!clock.IsTrusted || counted == (clock.Now.Date, Purse))
            return;
        CountDay(clock.Now.Date);
        counted = (clock.Now.Date, Purse);
    }

    public void Add(int count) => Write(Held + count, (string?)State?["day"] ?? "");

    private void CountDay(DateTime date)
    {
        string today = date.ToString(DayFormat, CultureInfo.InvariantCulture);
        var state = State;
        string last = (string?)state?["day"] ?? "";
        bool isDate = DateTime.TryParseExact(last, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var paid);
        if (!days.IsNew(isDate ? paid : null))
            return;
        // Refunded vouchers may exceed the limit and are kept.
        int held = Held;
        Write(state is null || held >= most ? held : Math.Min(held + eachDay, most), today);
    }

    private void Write(int held, string day) =>
        store.SetFact(account.Id, Feature, PurseFact, ServiceJson.Write(new JsonObject { ["held"] = held, ["day"] = day }));
}
