namespace Zuvivi.Hud;

/// <summary>The buttons of the season and of the elves' tasks.</summary>
public sealed class LevelSceneCommonUISystem : Singleton<LevelSceneCommonUISystem>
{
    [Authored] public SceneObject? BabyTask { get; set; }

    [Authored] public Label? BabyTask_Label { get; set; }

    public SceneObject? battlePassBtnGO { get; private set; }

    public SceneObject? redNumberTipBg { get; private set; }

    public Label? redNumberTipLabel { get; private set; }

    public SpriteWidget? greenBackGroud { get; private set; }

    public Label? progressLabel { get; private set; }

    /// <summary>At home the elves have tasks, which come by mail.</summary>
    public void ShowOrHide_CommonBtn()
    {
        if (!Game.InLevelOrHome)
            return;
        bool isShown = Game.InAHomeArea && EmailSystem.IsOpen;
        BabyTask.TrySetActive(isShown);
        if (!isShown)
            return;
        BabyTask.OnClick(EmailSystem.ShowEmailSystem);
        BabyTask_Label.SetText(LocalizedText.Get("BabyTask/Quest"));
    }

    protected override void OnCreated()
    {
        battlePassBtnGO = InLevel_UIEventHandler.UIRootTF?.Find("UIPanel_HUD/Container/Btn_BattlePass");
        if (battlePassBtnGO is not { } button)
            return;
        UiEvents.Of(button).Clicked += static () => BattlePassSystem.ClickBattlePassBtn(ShowUIType.AddFirst);
        redNumberTipBg = button.Find("PIP");
        redNumberTipLabel = button.Find("PIP Count")?.Get<Label>();
        greenBackGroud = button.Find("Bg Full")?.Get<SpriteWidget>();
        progressLabel = button.Find("Score")?.Get<Label>();
        button.Find("Bg/BannerTip")?.SetActive(false);
    }
}
