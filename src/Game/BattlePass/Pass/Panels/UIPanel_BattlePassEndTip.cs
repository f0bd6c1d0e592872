namespace Zuvivi.BattlePass;

/// <summary>Warns that the season is nearly over before it sells the gold pass.</summary>
public sealed class UIPanel_BattlePassEndTip : PopupUIBase
{
    private bool isSet;
    private int secondLeft;

    [Authored]
    private Label bodyLabel { get; set; } = null!;

    [Authored]
    private PackPriceButton greenBtn { get; set; } = null!;

    private static int SecondsLeft => CompetitionSeason.Instance.SeasonEndTime.SecondsLeft;

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        greenBtn.Button.SetClick(Event_OK);
        IsInit = true;
    }

    public override void OnShowBegin()
    {
        ShowTime();
        if (PremiumCurrencyPackDefinition.GetBattlePassDefinition() is { } pack)
            greenBtn.Show(pack);
        isSet = true;
    }

    public override void OnHideBegin() => isSet = false;

    public void Event_OK()
    {
        if (!isSet)
            return;
        ClickCloseBtnEvent();
        Billing.TryMakePurchase(PremiumCurrencyPackDefinition.GetBattlePassDefinition());
    }

    protected override void OnFrame()
    {
        if (!isSet)
            return;
        if (SecondsLeft < 1)
            ClickCloseBtnEvent();
        else if (SecondsLeft != secondLeft)
            ShowTime();
    }

    private void ShowTime() =>
        bodyLabel.Text = LocalizedText
            .Get("OtherSystem/GoldPass/BuyTips_Body")
            .Replace("{0}", UIUtil.GetFormatTime(secondLeft = SecondsLeft).SpaceUnits(), StringComparison.Ordinal);
}
