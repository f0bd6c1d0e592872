/*
 * Shows the count and the texts of a fog area's goal, with a button that leads on to the panel of
 * ways to reach it. InitPanel wires the buttons, InitFromDefinition writes what belongs to the
 * goal, and OnShowBegin writes the fixed texts and decides whether the way button appears.
 */
namespace Zuvivi.Hud;

/// <summary>What a fog area still asks for.</summary>
public sealed class GoalFog_InfoPanel : PopupUIBase, IModalDialog
{
    [Authored]
    private Button? closeBtn { get; set; }

    [Authored]
    private Label? FogGoals_ObjectiveCount { get; set; }

    [Authored(Optional = true)]
    private Label? FogGoals_GoalText { get; set; }

    [Authored]
    private Label? FogGoals_GoalText2 { get; set; }

    [Authored]
    private Label? helpText2 { get; set; }

    [Authored]
    private Label? goText { get; set; }

    [Authored]
    private Button? goBtn { get; set; }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        helpText2?.Text = LocalizedText.Get("Script/Fog_1");
        goText?.Text = LocalizedText.Get("Script/Fog_2");
        // This is asked at each showing, since the answer depends on the area the player is in
        // now.
        goBtn.TrySetActive(GoalFog_SubInfoPanel.HasWays);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not ModalDefinition_GoalFogInfo info)
            return;
        FogGoals_ObjectiveCount?.Text = info.objectiveCount;
        FogGoals_GoalText?.Text = info.goalText;
        FogGoals_GoalText2?.Text = info.goalText2;
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(Close);
        closeBtn.OnClick(Close);
        goBtn.OnClick(static () => UIManager.Instance?.OpenUIPanel("UIPanel_GoalFogInfoSubInfo"));
        // The base InitPanel isn't called here, so the panel marks itself as initialised.
        IsInit = true;
    }

    private void Close() => UIManager.Instance?.CloseUIPanel(this);
}
