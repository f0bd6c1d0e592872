namespace Zuvivi.Shop;

/// <summary>The picture of a voucher beside a price that isn't a piece of the kit.</summary>
public sealed class VoucherSign : Component
{
    protected override void OnEnabled() => VoucherPurse.ShowWith(Get<SpriteWidget>()!);
}
