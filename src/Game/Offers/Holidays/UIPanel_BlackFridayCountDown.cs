namespace Zuvivi.Offers;

/// <summary>Announces the sale.</summary>
public sealed class UIPanel_BlackFridayCountDown : OfferCountDownPanel
{
    protected override AnnouncedPeriod? Period => BlackFridayManager.Instance.Config;

    public override void OnRefresh() =>
        ShowTexts("UI/BlackFriday/CircularPack_4", "UI/BlackFriday/CircularPack_5", "UI/BlackFriday/CircularPack_6");
}
