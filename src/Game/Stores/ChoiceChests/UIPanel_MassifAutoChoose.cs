namespace Zuvivi.Stores;

/// <summary>The offer of a choice chest: its gems, the three picks, and the price once all are made.</summary>
public sealed class UIPanel_MassifAutoChoose : OfferPanel, IModalDialog
{
    private const int HeaderBadge = 3;

    private DrawnObject? owner;

    [Authored]
    private PackWorthBadge worth { get; set; } = null!;

    [Authored]
    private Label worthCaption { get; set; } = null!;

    [Authored]
    private UI_MassifAutoChooseCell gemCell { get; set; } = null!;

    [Authored]
    private SceneObject pickCells { get; set; } = null!;

    [Authored]
    private KitIcon figure { get; set; } = null!;

    [Authored]
    private KitButton btn_Pick { get; set; } = null!;

    [Authored]
    private KitButton btn_Repick { get; set; } = null!;

    [Authored]
    private PackPriceButton btn_Buy { get; set; } = null!;

    private static MassifAutoChooseManager Chests => MassifAutoChooseManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        btn_Pick.SetClick(MassifAutoChooseManager.OpenChoosePanel);
        btn_Repick.SetClick(() =>
        {
            Chests.ClearSelectItems();
            MassifAutoChooseManager.OpenChoosePanel();
        });
        btn_Buy.Button.SetClick(BtnBuy_OnClick);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_MassifAutoChoose offer)
            return;
        owner = offer.owner;
        if (offer.chestGroup.Length > 0)
            Chests.SetGroupID(offer.chestGroup);
    }

    public void BtnBuy_OnClick()
    {
        if (UIManager.GetCurrentActiveUI() == this)
            Billing.TryMakePurchase(Chests.TrySetPackDef());
    }

    protected override DateTime? Fill()
    {
        if (!owner.Exists() || Chests.GetPool(Chests.GetGroupID()) is not { } pool)
            return null;
        title.Text = LocalizedText.Get("Script/FreeChoiceChest");
        BlackFridayManager.Instance.CreateBFLogo(title.Object, true, HeaderBadge, new Vector3(350, -80, 0));
        worth.Show(NumberText.Percent($"{pool.offNum}"));
        worthCaption.Text = LocalizedText.Get("Script/FreeChoiceChest_0");
        gemCell.SetInfo("gems", pool.diamondNum);
        UI_MassifAutoChooseCell.ShowPicks(pickCells, MassifAutoChooseManager.OpenChoosePanel);
        figure.ShowReward("Elf_Owl_3");
        // The icon is reused at every show, so it is mirrored only once.
        if (figure.Item!.Object.LocalScale.X > 0)
            figure.Item.Object.LocalScale *= new Vector3(-1, 1, 1);

        var pack = Chests.TrySetPackDef();
        btn_Pick.SetText(LocalizedText.Get("Script/FreeChoiceStore_2"));
        btn_Repick.SetText(LocalizedText.Get("Script/FreeChoiceStore_3"));
        btn_Pick.Object.SetActive(pack is null);
        btn_Repick.Object.SetActive(pack is not null);
        btn_Buy.Object.SetActive(pack is not null);
        if (pack is not null)
            btn_Buy.Show(pack);
        return MassifAutoChooseManager.GetEndTime(owner);
    }

    protected override void TimeIsUp()
    {
        if (owner.Exists())
            MassifAutoChooseManager.Expire(owner);
        base.TimeIsUp();
    }
}
