namespace Zuvivi.Worlds;

/// <summary>The goals of the level in three slots, and the stars that the player has earned.</summary>
public sealed class UI_GoalContainer : Component
{
    /// <summary>The slots while their goals are open. There are as many goals as slots.</summary>
    [Authored]
    public SceneObject[] GoalButtons_Empty { get; set; } = [];

    /// <summary>The slots once their stars can be taken.</summary>
    [Authored]
    public SceneObject[] GoalButtons_Full { get; set; } = [];

    [Authored]
    public SceneObject[] GoalButtons_Bg { get; set; } = [];

    [Authored]
    public SceneObject[] GoalStarNewLabels { get; set; } = [];

    [Authored]
    public Component_GoalProgressPopup[] GoalProgressPopups { get; set; } = [];

    [Authored]
    public Component_DrawnObjectIcon[] icon { get; set; } = [];

    [Authored]
    public Grid? goalStarGrid { get; set; }

    [Authored]
    public UI_GoalInfo? goalInfoPanel { get; set; }

    [Authored]
    public SceneObject? StarTally_Obj { get; set; }

    [Authored]
    public Label? StarTally_Label { get; set; }

    [Authored(Optional = true)]
    public Component_UITransition? StarTally_RaysTransitioner { get; set; }

    [Authored]
    public SceneObject? StarTally_Popup { get; set; }

    [Authored]
    public Label? StarTally_Popup_Label { get; set; }

    /// <summary>The star fund has something to give.</summary>
    [Authored]
    public SceneObject? redPoint { get; set; }

    [Authored]
    public ProgressBar? EventMissionProgressBar { get; set; }

    [Authored]
    public Label? EventMissionProgressLabel { get; set; }

    [Authored]
    public void Goal1_InfoPanelToggle() => InLevel_UIEventHandler.Instance?.Goal1_InfoPanelToggle();

    [Authored]
    public void Goal2_InfoPanelToggle() => InLevel_UIEventHandler.Instance?.Goal2_InfoPanelToggle();

    [Authored]
    public void Goal3_InfoPanelToggle() => InLevel_UIEventHandler.Instance?.Goal3_InfoPanelToggle();

    [Authored]
    public void FullStar1Clicked() => goalInfoPanel.OrNone()?.OnNextQuestClick(0);

    [Authored]
    public void FullStar2Clicked() => goalInfoPanel.OrNone()?.OnNextQuestClick(1);

    [Authored]
    public void FullStar3Clicked() => goalInfoPanel.OrNone()?.OnNextQuestClick(2);

    [Authored]
    public void StarTallyTapped() => InLevel_UIEventHandler.Instance?.StarTallyTapped();

    [Authored]
    public void ClickEventMissionProgressBtn() =>
        UIManager.Instance?.OpenUIPanel("UIPanel_ShowEventMissionReward", UILayer.Popup, ShowUIType.AddFirst, true);

    public void SetStarFundRedPoint(bool state) => redPoint.TrySetActive(state);

    public void HideSlot(int slot)
    {
        GoalButtons_Bg[slot].SetActive(false);
        GoalButtons_Empty[slot].SetActive(false);
        GoalButtons_Full[slot].SetActive(false);
        GoalStarNewLabels[slot].SetActive(false);
        goalStarGrid.OrNone()?.Reposition();
    }

    /// <summary>Writes its texts in the player's language.</summary>
    public void WriteTexts()
    {
        StarTally_Popup_Label.SetText(LocalizedText.Get("UI/Common/NewItemComming"));
        foreach (var button in GoalButtons_Full)
        {
            button.Find("Receive")?.Get<Label>().SetText(LocalizedText.Get("Script/Receive"));
            button.Find("Finish")?.Get<Label>().SetText(LocalizedText.Get("Misc/BringHomeMenu_Done"));
        }
        for (int slot = 0; slot < GoalButtons_Empty.Length; slot++)
            GoalManager.StarGoals?.ElementAtOrDefault(slot)?.ShowCount(this, slot);
    }

    protected override void OnStarted() => WriteTexts();
}
