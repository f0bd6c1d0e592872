namespace Zuvivi.Hud;

/// <summary>Explains a merge preference with a small animation.</summary>
public sealed class UIPanel_SettingTip : PopupUIBase
{
    public const int Overlap = 1;
    public const int Combos = 2;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label description { get; set; } = null!;

    [Authored]
    private SceneObject overlapAnimation { get; set; } = null!;

    [Authored]
    private SceneObject combosAnimation { get; set; } = null!;

    public static void Open(int state) =>
        (UIManager.Instance?.OpenUIPanel("UIPanel_SettingTip", UILayer.Popup) as UIPanel_SettingTip)?.SetAnimShow(state);

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void SetAnimShow(int state)
    {
        overlapAnimation.SetActive(state == Overlap);
        combosAnimation.SetActive(state == Combos);
        if (state == Overlap)
            (title.Text, description.Text) = (
                LocalizedText.Get("ScreenUI/Setting/Overlap"),
                LocalizedText.Get("ScreenUI/Setting/MergePreference_RequireOverlapDesc")
            );
        else if (state == Combos)
            (title.Text, description.Text) = (
                LocalizedText.Get("ScreenUI/Setting/Chains"),
                LocalizedText.Get("ScreenUI/Setting/MergePreference_AllowChainReactionDesc")
            );
    }
}
