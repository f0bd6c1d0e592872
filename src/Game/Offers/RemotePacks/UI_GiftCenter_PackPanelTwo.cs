namespace Zuvivi.Offers;

/// <summary>The theme's two packs side by side, and the free gems for buying both.</summary>
public sealed class UI_GiftCenter_PackPanelTwo : GiftCenterPage
{
    private const int FreeGems = 200;

    [Authored]
    private Label descriptionLabel { get; set; } = null!;

    [Authored]
    private List<UI_GiftCenter_PackPanelOne> packs { get; set; } = null!;

    [Authored]
    private UI_GiftCenter_GiftCard cardFree { get; set; } = null!;

    public override void OnStart(PackManager.PackKind kind)
    {
        if (PackManager.GetMaxPackIndex(kind) < packs.Count)
            return;
        descriptionLabel.Text = PackManager.GetPackDescription(kind);
        foreach (var (i, page) in packs.Index())
        {
            page.SetInfo(kind, i, 0);
            page.SetBtnState(IsSet(i + 1));
        }
        SetCardFree();
    }

    private static bool IsSet(int flag) => UtilRecorder.Instance.GetThemePackBuyRecord(flag);

    private void SetCardFree()
    {
        cardFree.SetInfo(FreeGems);
        cardFree.SetExtraInfo_AboutBtn(isLock: !IsSet(1) || !IsSet(2), isGet: IsSet(ThemePackManager.FreeCard), FreeCardBtnReceive, () =>
            PackUtil.ShowUnlockTip()
        );
    }

    private void FreeCardBtnReceive()
    {
        if (!Billing.Ready || IsSet(ThemePackManager.FreeCard))
            return;
        using (QVSaveLoad.Together())
        {
            ThemePackManager.Instance.UpdatePackData(isGetFreePack: true, 0);
            Currencies.UpdateCurrencyAmount(CurrencyID.Premium, FreeGems, "giftCenter_freeCard");
            QVSaveLoad.SavePlayerData();
        }
        SetCardFree();
        PackUtil.ShowRewards(FreeGems, null);
    }
}
