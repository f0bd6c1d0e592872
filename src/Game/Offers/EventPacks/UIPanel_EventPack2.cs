namespace Zuvivi.Offers;

/// <summary>The score packs of the event that is being played.</summary>
public sealed class UIPanel_EventPack2 : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventPack2";
    private const int TitleBadge = 3;

    private List<PremiumCurrencyPackDefinition> packDefs = [];

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label tipLabel { get; set; } = null!;

    [Authored]
    private List<UI_SinglePack> UI_PackItems { get; set; } = null!;

    [Authored]
    private UI_SingleFreePack freePack { get; set; } = null!;

    private static string EventName => KXEventManager.GetCurrentEventNameInLevel();

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        packDefs = (definition as UI_CommonPackDefinition)?.packDefs ?? [];
        foreach (var pack in packDefs)
            pack.classifyTag = "eventPack";
    }

    public override void OnShowBegin()
    {
        if (packDefs is not [.. var paid, var free])
        {
            ClickCloseBtnEvent();
            return;
        }
        titleLabel.Text = LocalizedText.Get("Script/PointsPack");
        tipLabel.Text = LocalizedText.Get("Script/PackOverEvent");
        foreach (var (i, card) in UI_PackItems.Index())
        {
            card.Object.SetActive(i < paid.Count);
            if (i >= paid.Count)
                continue;
            card.SetPackInfo(paid[i], EventRecorder.GetCurrentEventPack2BuyRecord(EventName, i + 1) ? null : OnClickBuyBtn, isFree: false);
            card.SetUI(paid[i]);
            SetValueInfo(card.Object.Find("ValueInfo")!, paid[i]);
        }
        bool isUnlocked = EventScorePackManager.Instance.IsFreePackUnlocked(EventName);
        freePack.SetPackInfo(free, isUnlocked ? OnClickFreePackBuyBtn : _ => PackUtil.ShowUnlockTip(), isUnlocked);
        freePack.OnShowBegin();
        SetValueInfo(freePack.Object.Find("ValueInfo")!, free);
        BlackFridayManager.Instance.CreateBFLogo(titleLabel.Object, true, TitleBadge, new Vector3(490, -50, 0));
    }

    private static void SetValueInfo(SceneObject valueInfo, PremiumCurrencyPackDefinition pack)
    {
        valueInfo.Find("Label")!.Get<Label>()!.Text = NumberText.Of($"{(int)PackUtil.GetPackStrength(pack)}+");
        var icon = valueInfo.Find("DrawnObjectIcon")!.Get<KitIcon>()!;
        if (KXEventManager.GetMainSetting_String(PackUtil.EventOf(pack), "baseScoreItem") is { Length: > 0 } item)
            icon.ShowReward(item);
        else
            icon.ShowPicture("icon_star");
    }

    private void OnClickBuyBtn(UI_SinglePack card)
    {
        if (!PackUtil.BuyFromCard(card.packDef))
            ClickCloseBtnEvent();
    }

    private void OnClickFreePackBuyBtn(UI_SingleFreePack card)
    {
        if (card.packDef is not { } pack || !Billing.Ready)
        {
            ClickCloseBtnEvent();
            return;
        }
        if (!EventScorePackManager.Instance.IsFreePackUnlocked(EventName))
            return;
        PackUtil.TrackCardClick(pack);
        using var save = QVSaveLoad.Together();
        PackUtil.DropEventPack2(pack);
        EventScorePackManager.Instance.ResetEventRecord(EventName);
        QVSaveLoad.SavePlayerData();
    }
}
