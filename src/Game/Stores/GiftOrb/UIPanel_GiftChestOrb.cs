namespace Zuvivi.Stores;

/// <summary>The offer of a gift bubble.</summary>
public sealed class UIPanel_GiftChestOrb : OfferPackPanel, IModalDialog
{
    private string guid = "";
    private DrawnObject? chestObj;

    [Authored]
    private PackWorthBadge percentLabel { get; set; } = null!;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is UIPanelData_GiftChestOrb offer)
            (guid, chestObj) = (offer.guid, offer.chestObj);
    }

    public void BuySucceedCallBack() => ClickCloseBtnEvent();

    protected override DateTime? Fill()
    {
        var manager = GiftChestOrbManager.Instance;
        if (manager.config is not { } config || manager.GetPackDef() is not { } pack)
        {
            Session.Log.Error("ConfigNull");
            return null;
        }
        ShowPack("Script/LimitedTimeOffer", pack.Contents, pack);
        percentLabel.Show(config.percent);
        return chestObj.Exists() ? TimeUtils.UtcNow + GiftChestOrbManager.GetTimeLeft(guid) : null;
    }

    protected override void ClickBuyButton()
    {
        if (chestObj.Exists() && UIManager.GetCurrentActiveUI() == this)
            GiftChestOrbManager.Instance.Buy(chestObj);
    }
}
