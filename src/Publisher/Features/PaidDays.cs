namespace Zuvivi.Publisher;

/// <summary>
/// The dates that have paid the player's garden. They are kept with the account, as what they paid is: both go to another computer together,
/// whose clock may show another date.
/// </summary>
internal sealed class PaidDays(ServiceStore store, ServiceClock clock, Account account)
{
    private const string Feature = "days";
    private const string ShownFact = "shown";

    /// <summary>When the next day begins that pays.</summary>
    public DateTime Next => Shown.NextDay(clock.Now) + clock.Lead;

    // Older games kept them for the computer, and their copies lack them.
    private ShownDates Shown => ShownDates.Read(store.Fact(account.Id, Feature, ShownFact) ?? store.Fact("", "clock", ShownFact) ?? "");

    /// <summary>Whether a new day has begun since then. None does while the date is in doubt.</summary>
    public bool IsNew(DateTime? last)
    {
        if (!clock.IsTrusted)
            return last is null;
        var shown = Shown;
        shown.Show(clock.Now);
        store.SetFact(account.Id, Feature, ShownFact, shown.Write());
        return last is not { } known || !shown.IsToday(known);
    }
}
