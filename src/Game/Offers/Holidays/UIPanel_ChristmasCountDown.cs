namespace Zuvivi.Offers;

/// <summary>Announces the Christmas pack.</summary>
public sealed class UIPanel_ChristmasCountDown : OfferCountDownPanel
{
    protected override AnnouncedPeriod? Period => ChristmasPackManager.Instance.Config;

    public override void OnRefresh() => ShowTexts("UI/Christmas/Countdown", "UI/Christmas/Greeting", "UI/Christmas/Message");
}
