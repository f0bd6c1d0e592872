namespace Zuvivi.Publisher;

/// <summary>What the player is asked before a purchase. No money moves: packs cost vouchers.</summary>
/// <param name="Title">Name of the pack, or empty.</param>
/// <param name="Price">Vouchers that the pack costs.</param>
/// <param name="Held">Vouchers that the player has.</param>
/// <param name="NextVoucher">When the next voucher comes, UTC.</param>
public sealed record OrderQuestion(string Title, int Price, int Held, DateTime NextVoucher)
{
    public bool CanPay => Held >= Price;
}
