namespace Zuvivi.Hud;

/// <summary>The buttons of the season and of the elves' tasks.</summary>
public sealed class LevelSceneCommonUISystem : Singleton<LevelSceneCommonUISystem>
{
    private const float CreatureScale = 2.2f;

    [Authored]
    public SceneObject? BabyTask { get; set; }

    [Authored]
    public Label? BabyTask_Label { get; set; }

    public SceneObject? battlePassBtnGO { get; private set; }

    public SceneObject? redNumberTipBg { get; private set; }

    public Label? redNumberTipLabel { get; private set; }

    public SpriteWidget? greenBackGroud { get; private set; }

    public Label? progressLabel { get; private set; }

    public UI_BannerTip bannerTip { get; private set; } = null!;

    /// <summary>Shows the best paid creature of the month on the season button, standing still.</summary>
    public void ShowSeasonCreature(MatchObjectDefinition creature)
    {
        var container = battlePassBtnGO!.Find("Bg/BuildContainer")!.Get<Component_DrawnObjectIcon>()!;
        if (DrawnObject.CreateIcon_ForUI(creature.TemplateName, container, anchorToBottomOfBounds: false) is not { } icon)
            return;
        Tween.DisableBaseAnims(icon);
        container.Object.LocalScale = new Vector3(CreatureScale, CreatureScale, 1);
    }

    /// <summary>At home the elves have tasks, which come by mail.</summary>
    public void ShowOrHide_CommonBtn()
    {
        if (!Game.InLevelOrHome)
            return;
        bool isShown = Game.InAHomeArea;
        BabyTask.TrySetActive(isShown);
        if (!isShown)
            return;
        BabyTask.OnClick(EmailSystem.ShowEmailSystem);
        BabyTask_Label.SetText(LocalizedText.Get("BabyTask/Quest"));
    }

    protected override void OnCreated()
    {
        var button = battlePassBtnGO = Object.Find("UIPanel_HUD/Container/Grid/Btn_Season")!;
        UiEvents.Of(button).Clicked += static () => BattlePassSystem.Instance?.ClickBattlePassBtn(ShowUIType.AddFirst);
        redNumberTipBg = button.Find("PIP");
        redNumberTipLabel = button.Find("PIP Count")!.Get<Label>();
        greenBackGroud = button.Find("Bg Full")!.Get<SpriteWidget>();
        progressLabel = button.Find("Score")!.Get<Label>();
        bannerTip = button.Find("Bg/BannerTip")!.Get<UI_BannerTip>()!;
        bannerTip.InitPanel();
        bannerTip.Object.SetActive(false);
    }
}
