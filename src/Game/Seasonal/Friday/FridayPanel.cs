namespace Zuvivi.Seasonal;

/// <summary>Base of the Friday activity's panel and of its notice, which close alike and lead to the same rules.</summary>
public abstract class FridayPanel : PopupUIBase
{
    [Names(ContentKind.Item)]
    private const string Figure = "Elf_Mermaid_3";

    [Authored]
    protected KitButton startGameBtn { get; set; } = null!;

    [Authored]
    protected KitCountdown countdown { get; set; } = null!;

    [Authored]
    protected SceneObject helpBtn { get; set; } = null!;

    [Authored]
    protected KitIcon fishContiaer { get; set; } = null!;

    [Authored]
    protected List<KitCell> finalRewards { get; set; } = [];

    [Authored]
    protected Label superRewardLabel { get; set; } = null!;

    protected static FridayActiveManager Friday => FridayActiveManager.Instance;

    protected static bool IsOverLevelMap => UIManager.ContainesUI("UIPanel_ChooseLevel");

    public static void OnClickHelpBtn() =>
        UIManager.Instance!.OpenUIPanel(UIPanel_FridayActiveDesc.Panel, UILayer.Popup, hideOpenUI: false);

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(OnClickCloseBtn);
        helpBtn.OnClick(OnClickHelpBtn);
    }

    public override void OnShowBegin()
    {
        fishContiaer.ShowReward(Figure);
        superRewardLabel.Text = LocalizedText.Get("OtherSystem/GoldPass/SpecialOffer/Purchase/Title").Replace('！', '!');
        foreach (var (cell, reward) in finalRewards.Zip(Friday.finalRewards))
            cell.Show(reward.name!, reward.num);
    }

    public override void ClickCloseBtnEvent() => OnClickCloseBtn();

    public void OnClickCloseBtn()
    {
        if (Friday.IsGetFinalReward() && IsOverLevelMap)
            UIManager.Instance!.CloseUIPanel(this);
        else
            UIManager.Instance!.CloseAllUI(true, true);
    }
}
