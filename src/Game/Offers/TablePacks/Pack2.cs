namespace Zuvivi.Offers;

/// <summary>A pack of the sheet that pops up at a moment of play, unless the player has muted it for the day.</summary>
public abstract class Pack2
{
    protected PremiumCurrencyPackDefinition? packDef;

    /// <summary>Names its section in the shop's records, and its analytics events.</summary>
    public abstract string PackKey { get; }

    public virtual bool ShowForbidBtn => true;

    private bool IsOffered =>
        packDef is not null
        && Billing.MayOffer(packDef)
        && !(ShowForbidBtn && !Since.IsNewDay(ShopRecorder.Instance.GetLastForbidTime(PackKey)));

    /// <summary>Chooses the pack to offer now, or none.</summary>
    public abstract void SetPack();

    public void TryOpenPanel()
    {
        SetPack();
        if (IsOffered)
            UIManager.ShowWhenHandIsFree(canChangeScene: false, OpenPanel);
    }

    /// <summary>Called for every delivered pack.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (packDef?.SaveID != pack.SaveID)
            return;
        QVAnalyticsHelper.NewPushPack(PackKey, "buy", pack.SaveID);
        UIPanel_CommonPack.CloseOffer(pack.SaveID);
        OnPaySuccess();
    }

    /// <summary>Called when this pack was bought.</summary>
    protected virtual void OnPaySuccess() { }

    private void OpenPanel()
    {
        // It may have been muted while it waited in the queue.
        if (!IsOffered)
            return;
        UIPanel_CommonPack.Open(
            ShowUIType.RefreshSame,
            new UIPanel_CommonPackData
            {
                packDef = packDef,
                pageIndex = UIPanel_CommonPackData.TablePackPage,
                showCloseComfirmPanel = true,
                showForbidBtn = ShowForbidBtn,
                packKey = PackKey,
            }
        );
    }
}
