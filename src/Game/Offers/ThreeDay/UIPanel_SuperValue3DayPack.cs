namespace Zuvivi.Offers;

/// <summary>The earlier form of the three-day pack: a panel of its own, which works on the older records.</summary>
public sealed class UIPanel_SuperValue3DayPack : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_SuperValue3DayPack";

    private List<PremiumCurrencyPackDefinition> packDefs = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private ThreeDayOffer offer { get; set; } = null!;

    private static int Next => UtilRecorder.Instance.GetSV3DayPack_WaitReceiveIndex();

    private static DateTime LastReceiveTime => UtilRecorder.Instance.GetSV3DayPack_LastReceiveTime();

    private PremiumCurrencyPackDefinition Purchase => SuperValue3DayPackManager.CreatePurchase(packDefs[0].SaveID + "_buy", packDefs[0]);

    private bool IsDue => Next <= packDefs.Count && SuperValue3DayPackManager.IsRewardDue(Next, LastReceiveTime);

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => packDefs = (definition as UI_CommonPackDefinition)?.packDefs ?? [];

    public override void OnShowBegin()
    {
        if (packDefs.Count == 0)
        {
            ClickCloseBtnEvent();
            return;
        }
        window.SetTitle(LocalizedText.Get("Script/3DaysPack"));
        offer.Show(packDefs, Purchase, Next, IsDue, ClickBuyBtn, OnShowBegin);
        offer.CountDown.Run(new TimeStamp(LastReceiveTime.AddDays(SuperValue3DayPackManager.Days)), ClickCloseBtnEvent);
    }

    private void ClickBuyBtn()
    {
        if (Next == 0)
        {
            Billing.TryMakePurchase(Purchase, _ => Refresh());
            return;
        }
        if (!IsDue)
            return;
        using var save = QVSaveLoad.Together();
        var pack = packDefs[Next - 1];
        SuperValue3DayPackManager.Instance.AdvanceOlderKeys();
        PackUtil.DropPackInLevel(pack);
        QVSaveLoad.SavePlayerData();
        Refresh();
    }

    private void Refresh()
    {
        if (this.Exists() && isShowUI)
            OnShowBegin();
    }
}
