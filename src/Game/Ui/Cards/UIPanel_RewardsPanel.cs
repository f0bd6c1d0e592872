namespace Zuvivi.Ui;

/// <summary>Tells the player what was just received.</summary>
public sealed class UIPanel_RewardsPanel : PopupUIBase, IModalDialog
{
    private const double ShortestShow = 0.5;
    private const float SingleRowScale = 1.4f;

    private UIPanelData_RewardsPanel? panelData;
    private double shownAt;

    [Authored]
    private Label label_Uptitle { get; set; } = null!;

    [Authored]
    private Grid uiGrid1 { get; set; } = null!;

    [Authored]
    private Grid uiGrid2 { get; set; } = null!;

    [Authored]
    private SceneObject ShopPackRewardContainer { get; set; } = null!;

    [Authored]
    private UI_GiftReward_Item rewardItem_Big { get; set; } = null!;

    [Authored]
    private Label label_BonusTitle { get; set; } = null!;

    [Authored]
    private Label label_MiddleTip { get; set; } = null!;

    [Authored]
    private Label label_BottomTip { get; set; } = null!;

    [Authored]
    private KitButton button { get; set; } = null!;

    private static string Gems => UIUtil.GetCurrencyTemplateByCurrencyID(CurrencyID.Premium);

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Immediate);
        _bgMaskBtn.OnClick(OnClickCloseBtn);
        button.SetClick(OnClickCloseBtn);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => panelData = definition as UIPanelData_RewardsPanel;

    public override void OnShowBegin()
    {
        shownAt = Session.Clock.UnscaledTime;
        label_Uptitle.Text = panelData is { title.Length: > 0 } ? panelData.title : LocalizedText.Get("SceneUI/Congrats_forRewards");
        button.SetText(LocalizedText.Get("Misc/BringHomeMenu_Done"));
        if (panelData is not { } data)
            return;
        // A purchase has its own sound.
        if (!data.isShopPack)
            AudioManager.Play(AudioManager.SFX_GotLevelProgressReward);
        if ((data.isSpecialShow || data.isShopPack) && data.numOfGems > 0 && (data.giftRewards.Count > 0 || data.middleTip.Length > 0))
            ShowLargeGems(data);
        else
            ShowCommon(data);
    }

    public override void OnShowEnd()
    {
        if (panelData is null)
            UIManager.Instance?.CloseUIPanel(this);
    }

    /// <summary>The click that earned the rewards must not close their panel as well.</summary>
    public void OnClickCloseBtn()
    {
        if (Session.Clock.UnscaledTime - shownAt >= ShortestShow)
            BackPressed();
    }

    public override void BackPressed()
    {
        if (panelData is not { } data)
            return;
        panelData = null;
        UIManager.Instance?.CloseUIPanel(this);
        data.closeEvent?.Invoke();
    }

    private void ShowCommon(UIPanelData_RewardsPanel data)
    {
        ShopPackRewardContainer.SetActive(false);
        int inRow = uiGrid1.Object.Children.Count;
        List<GiftReward> rewards =
            data.numOfGems > 0 && data.giftRewards.Count < 2 * inRow
                ? [new GiftReward(Gems, data.numOfGems), .. data.giftRewards]
                : data.giftRewards;
        Fill(uiGrid1, rewards, rewards.Count > inRow ? 130 : 0, rewards.Count > inRow ? 1 : SingleRowScale);
        Fill(uiGrid2, [.. rewards.Skip(inRow)], -130);
    }

    private void ShowLargeGems(UIPanelData_RewardsPanel data)
    {
        var rewards = data.giftRewards;
        int inRow = uiGrid1.Object.Children.Count;
        bool twoRows = data.isSpecialShow && rewards.Count > inRow;
        ShopPackRewardContainer.SetActive(true);
        ShopPackRewardContainer.LocalPosition = new Vector3(0, twoRows || data.isSpecialShow && rewards.Count == 0 ? 40 : 0, 0);
        rewardItem_Big.SetRewardItem(Gems, data.numOfGems);
        Fill(uiGrid1, rewards, twoRows ? -100 : -130);
        Fill(uiGrid2, twoRows ? [.. rewards.Skip(inRow)] : [], -280);
        label_MiddleTip.Object.SetActive(data.isSpecialShow ? !twoRows : rewards.Count == 0);
        (label_MiddleTip.Text, label_BonusTitle.Text, label_BottomTip.Text) = (data.middleTip, data.bonusTitle, data.bottomTip);
    }

    private static void Fill(Grid grid, List<GiftReward> rewards, float y, float scale = 1)
    {
        grid.Object.SetActive(rewards.Count > 0);
        grid.Object.LocalPosition = new Vector3(0, y, 0);
        grid.Object.LocalScale = new Vector3(scale, scale, 1);
        foreach (var (index, cell) in grid.Object.Children.Index())
        {
            var reward = rewards.ElementAtOrDefault(index);
            cell.Get<UI_GiftReward_Item>()!.SetRewardItem(reward.name, reward.num);
        }
        grid.Reposition();
    }
}
