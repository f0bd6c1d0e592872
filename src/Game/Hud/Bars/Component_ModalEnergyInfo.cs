namespace Zuvivi.Hud;

/// <summary>Shows the energy and when the next comes, and offers more for gems or a video.</summary>
public sealed partial class Component_ModalEnergyInfo : PopupUIBase
{
    private const float RefillPause = 0.1f;

    // What the labels say, so that they are written only on a change.
    private (int Amount, int Seconds, bool IsFull)? shown;

    [Authored]
    private Label EnergyCount { get; set; } = null!;

    [Authored]
    private Label EnergyCountdown { get; set; } = null!;

    [Authored]
    private KitButton ButtonRefill { get; set; } = null!;

    [Authored]
    private SceneObject m_RewardAdBtn { get; set; } = null!;

    private static bool HasVideo => AdManager.CanShowAD_RewardedInterstitial(AdManager.ADTag.Energy);

    public override void InitPanel()
    {
        base.InitPanel();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(Event_OkayClicked);
    }

    public override void OnRefresh()
    {
        shown = null;
        UpdateState();
    }

    public void UpdateState()
    {
        bool isFull = Currencies.IsFull(CurrencyID.Energy);
        m_RewardAdBtn.SetActive(!isFull && HasVideo);
        var next = isFull ? null : Currencies.s_nextEnergyTime;
        var state = (Currencies.Energy, next?.SecondsLeft ?? 0, isFull);
        if (shown == state)
            return;
        shown = state;
        EnergyCount.Text = Currencies.Energy.ToThousandthString();
        EnergyCountdown.Text = isFull ? LocalizedText.Dialog_Energy_Full : next?.GetDisplayStringOfCountdown(false, 2) ?? "";
        ButtonRefill.SetInteractable(!isFull);
    }

    [Authored]
    public void Event_OkayClicked() => ClickCloseBtnEvent();

    [Authored]
    public void Event_RefillClicked()
    {
        ClickCloseBtnEvent();
        DelayInvoke.DelayDo(Currencies.ShowRefillEnergyDialog, HideTweenTime + RefillPause);
    }

    [Authored]
    public void OnClickRewardADButton()
    {
        if (HasVideo)
            OfferEnergyForShow();
        else
            m_RewardAdBtn.SetActive(false);
    }

    /// <summary>Announces a show that pays one point of energy.</summary>
    public static void OfferEnergyForShow() =>
        UIManager.Show(
            new UIPanelData_AutoAD(
                LocalizedText.Get("Script/RV_Chalice_GetDialog_Header"),
                LocalizedText.Get("SceneUI/AD/AddEnergy/Desc"),
                AdManager.ADTag.Energy,
                GrantEnergy
            ),
            UILayer.Normal
        );

    protected override void OnFrame() => UpdateState();

    private static void GrantEnergy()
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, 1, "");
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
        Toast.ShowTip(LocalizedText.Get("Script/RV_Chalice_GotDialog_Header"), InfoTextColorID.Green);
    }
}
