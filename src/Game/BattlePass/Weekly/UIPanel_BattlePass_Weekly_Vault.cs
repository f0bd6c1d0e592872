namespace Zuvivi.BattlePass;

/// <summary>The trades of the quest ship's vault.</summary>
public sealed class UIPanel_BattlePass_Weekly_Vault : PopupUIBase
{
    private readonly List<UI_BattlePass_Weekly_Vault> lines = [];
    private double soldOutAt = double.NegativeInfinity;

    [Authored]
    public KitPrice btn_Refresh { get; private set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private KitCountdown countDownTime { get; set; } = null!;

    private static BattlePassWeeklyVaultManager Vault => BattlePassWeeklyVaultManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        _uiTweenSpeed = UITweenSpeed.Slow;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Refresh.Button.SetClick(ClickRefreshBtn);
    }

    public override void OnShowBegin()
    {
        Vault.CheckIfNewDay();
        countDownTime.Run(new TimeStamp(Since.NextDay), OnShowBegin);
        btn_Refresh.Show(CurrencyID.Premium, BattlePassWeeklyVaultManager.GetGemCost());
        var trades = BattlePassWeeklyVaultManager
            .currentList.OrderBy(static trade => BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID) <= 0)
            .ToList();
        grid.Fill(lines, "UI_BattlePass_Weekly_Vault", trades.Count, (line, i) => line.SetInfo(trades[i], () => Trade(trades[i])));
    }

    // What is sold out moves to the end, and others move up under the hand: a click that was on its way then isn't for them.
    private void Trade(VaultConfigData trade)
    {
        if (BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID) <= 0 || PressRouter.Instance.Press?.WasUnderWayAt(soldOutAt) == true)
            return;
        BattlePassWeeklyVaultManager.Trade(trade);
        if (BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID) <= 0)
            soldOutAt = Session.Clock.UnscaledTime;
        OnShowBegin();
    }

    private void ClickRefreshBtn() =>
        RefreshPrice.Ask(
            "UI/WeekBP_Change_13",
            "UI/WeekBP_Change_16",
            BattlePassWeeklyVaultManager.GetGemCost(),
            BattlePassWeeklyVaultManager.CheckIfCanWatchAD(),
            AdManager.ADTag.BPWeeklyVaultRefresh,
            ConfirmPurchase
        );

    private void ConfirmPurchase(bool watchAD)
    {
        Vault.ConfirmRefresh(watchAD);
        if (Object.Exists() && Object.ActiveInHierarchy)
            OnShowBegin();
    }
}
