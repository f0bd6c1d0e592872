using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Offers;

/// <summary>A kind of pack in <see cref="EveryPackTests"/>. To add one, add a static property to <see cref="PackRows"/> in a file of your feature.</summary>
/// <param name="Open">Gets through the offer's gate and opens it. The game is new, on Monday 2 March 2026, and has 5 vouchers.</param>
/// <param name="Buy">The path of the price button in the open panel.</param>
/// <param name="Goods">The path of the object below which the cells show what will arrive.</param>
/// <param name="HasMovedOn">True after the purchase and a restart: the limit, chain or discount has moved on.</param>
internal sealed record PackRow(Action<RunningGame> Open, string Buy, string Goods, Func<bool> HasMovedOn)
{
    /// <summary>Days to play first, each of which brings a voucher.</summary>
    public int DaysOfSaving { get; init; }

    /// <summary>The path of a label with the pack's gems, where no cell shows them.</summary>
    public string? GemsLabel { get; init; }

    /// <summary>The path of a button to click after paying, for a pack that doesn't hand out its goods at once.</summary>
    public string? Collect { get; init; }
}
