namespace Zuvivi.Offers;

/// <summary>A pack's card with one or two rewards.</summary>
public sealed class UI_CommonMultiPackCard_Type1 : UI_CommonMultiPackCard
{
    [Authored]
    private PackContents rewards { get; set; } = null!;

    public override void SetInfo(UIPanel_CommonMultiPackData.SinglePack offer)
    {
        base.SetInfo(offer);
        rewards.Show([.. offer.FloatRewards ?? [], .. offer.Pack.GiftRewards]);
    }
}
