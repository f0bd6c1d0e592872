namespace Zuvivi.Offers;

/// <summary>An offer's icon on the HUD at home. It is made at its first showing, so a closed offer loads nothing.</summary>
/// <param name="isAmongEvents">It stands at the lower left instead of the upper right.</param>
public sealed class OfferIcon([Names(ContentKind.Template)] string template, Action click, bool isAmongEvents = false)
{
    private Common_IconBtn? button;

    /// <returns>The icon while it shows, for its countdown.</returns>
    public OfferIcon? Show(bool isOpen)
    {
        bool isShown = isOpen && Game.InAHomeArea && Billing.MayOffer();
        if (isShown && !button.Exists() && CommonUISystem.Instance?.mainPanel.OrNone() is { } hud)
        {
            var grid = isAmongEvents ? hud.leftBotContainerGrid_InHome_01 : hud.rightTopContainerGrid_InHome_01;
            button = UIPoolManager.Instance!.Spawn(template, grid!.Object)!.Get<Common_IconBtn>()!;
            button.SetInfo(false, "", -1, click);
        }
        button.TrySetActive(isShown);
        return isShown && button.Exists() ? this : null;
    }

    public void SetInfo(bool isNotice, string countDown) => button!.SetInfo(isNotice, countDown, -1, null);
}
