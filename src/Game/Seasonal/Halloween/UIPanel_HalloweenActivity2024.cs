namespace Zuvivi.Seasonal;

/// <summary>The shelves with twelve jars, the track of jar levels, and the views for the rules, a final reward and the choice after the top level.</summary>
public sealed class UIPanel_HalloweenActivity2024 : PopupUIBase2
{
    [Names(ContentKind.Template)]
    private const string SmashEffect = "ParticleSystem_069";
    private const float LevelShare = 0.33f;

    [Names(ContentKind.Term)]
    private static readonly string[] stageTerms = ["HalloweenActivity/stage1", "HalloweenActivity/stage2", "HalloweenActivity/stage3"];

    private readonly List<UI_H2024_JarItem> jars = [];

    [Authored]
    private KitWindow mainView { get; set; } = null!;

    [Authored]
    private KitCountdown timer { get; set; } = null!;

    [Authored]
    private Label stageLabel { get; set; } = null!;

    [Authored]
    private KitCell bigCard { get; set; } = null!;

    [Authored]
    private Label hammerLabel { get; set; } = null!;

    [Authored]
    private KitButton getMoreBtn { get; set; } = null!;

    [Authored]
    private KitButton taskBtn { get; set; } = null!;

    [Authored]
    private SceneObject taskPip { get; set; } = null!;

    [Authored]
    private KitBar levelTrack { get; set; } = null!;

    [Authored]
    private SceneObject levelMarks { get; set; } = null!;

    [Authored]
    private Grid jarGrid { get; set; } = null!;

    [Authored]
    private SceneObject effectRoot { get; set; } = null!;

    [Authored]
    private SceneObject choiceView { get; set; } = null!;

    [Authored]
    private Label choiceTitle { get; set; } = null!;

    [Authored]
    private Label choiceBody { get; set; } = null!;

    [Authored]
    private KitButton restartBtn { get; set; } = null!;

    [Authored]
    private Label stayLabel { get; set; } = null!;

    [Authored]
    private KitPrice stayBtn { get; set; } = null!;

    [Authored]
    private KitWindow rulesView { get; set; } = null!;

    [Authored]
    private SceneObject ruleStages { get; set; } = null!;

    [Authored]
    private Label rulesTip { get; set; } = null!;

    [Authored]
    private KitButton rulesClose { get; set; } = null!;

    [Authored]
    private SceneObject finalView { get; set; } = null!;

    [Authored]
    private Label finalTitle { get; set; } = null!;

    [Authored]
    private KitIcon finalIcon { get; set; } = null!;

    [Authored]
    private SpriteWidget finalShards { get; set; } = null!;

    [Authored]
    private Label finalTip { get; set; } = null!;

    private static Halloween2024Manager Activity => Halloween2024Manager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        InitDefaultSetting();
        taskBtn.SetClick(Halloween2024Manager.OpenPanel_Task);
        getMoreBtn.SetClick(Halloween2024Manager.OpenPanel_GetHammer);
        rulesClose.SetClick(Event_ShowMain);
        restartBtn.SetClick(Event_LevelRestart);
        stayBtn.Button.SetClick(Event_LevelStay);
    }

    public override void OnRefresh()
    {
        mainView.SetTitle(LocalizedText.Get("HalloweenActivity/title"));
        stageLabel.Text = LocalizedText.Get("HalloweenActivity/rewardstage");
        taskBtn.SetText(LocalizedText.Get("OtherSystem/Discovery/Kind/Task"));
        choiceTitle.Text = LocalizedText.Get("HalloweenActivity/end_title");
        choiceBody.Text = LocalizedText.Get("HalloweenActivity/end_message");
        restartBtn.SetText(LocalizedText.Get("HalloweenActivity/end_restart"));
        stayLabel.Text = LocalizedText.Get("HalloweenActivity/end_reserve");
        stayBtn.Show(CurrencyID.Premium, Halloween2024Manager.LevelStayCost);
        rulesView.SetTitle(LocalizedText.Get("HalloweenActivity/title"));
        foreach (var (i, term) in stageTerms.Index())
            ruleStages.Children[i].Find("Text")!.Get<Label>()!.Text = LocalizedText.Get(term);
        rulesTip.Text = LocalizedText.Get("HalloweenActivity/tip");
        rulesClose.SetText(LocalizedText.Get("Script/Button_Okay"));
        finalTitle.Text = LocalizedText.Get("HalloweenActivity/rewardtitle");
        finalTip.Text = LocalizedText.Get("HalloweenActivity/finalreward");
        ShowView(mainView.Object);
    }

    public override void OnShowBegin()
    {
        timer.Run(new TimeStamp(Activity.GetEndTime()), base.ClickCloseBtnEvent);
        if (mainView.Object.Active)
            RefreshThis();
    }

    public override void OnShowEnd()
    {
        var lessons = UI_TutorManager.Instance;
        if (!lessons.IsPending(TutorStep.Tip_HalloweenActivity) || lessons.IsTutoring())
            return;
        if (Activity.GetHammerAmount() < 1)
            Activity.GainHammer(1, "tutor");
        RefreshThis();
        lessons.RunTutorWithTutorStep(TutorStep.Tip_HalloweenActivity, forceRun: true);
    }

    public override void OnHideBegin() => ShowGemBar(false);

    /// <summary>The mask and Escape lead from the rules and the final reward back to the jars, and close the panel from there.</summary>
    public override void ClickCloseBtnEvent()
    {
        if (mainView.Object.Active)
            base.ClickCloseBtnEvent();
        else
            Event_ShowMain();
    }

    [Authored]
    public void Event_ShowRules() => ShowView(rulesView.Object);

    public void Event_BreakJar(int index) => Activity.SmashingJar(index, ShowFinalReward, () =>
        {
            AudioManager.Play(AudioManager.SFX_DupeGlassShatters);
            UIPoolManager.Instance!.Spawn(SmashEffect, effectRoot)!.Position = jars[index].Object.Position;
            RefreshThis();
        });

    internal static void ShowGemBar(bool front) => CommonUISystem.Instance?.mainPanel.OrNone()?.SetPremiumBtnDepth(front, true);

    internal void ShowFinalReward()
    {
        AudioManager.Play(AudioManager.SFX_MediumCelebration_1);
        ShowView(finalView);
        finalShards.SpriteName = UI_H2024_JarItem.ShardsOf(Activity.GetJarsLevel());
        finalIcon.ShowReward(Activity.GetCurLevelFinishReward().name!);
    }

    private void ShowView(SceneObject view)
    {
        foreach (var each in (ReadOnlySpan<SceneObject>)[mainView.Object, rulesView.Object, finalView])
            each.SetActive(each == view);
        if (view != mainView.Object)
            ShowGemBar(false);
    }

    private void Event_ShowMain()
    {
        ShowView(mainView.Object);
        RefreshThis();
    }

    private void Event_LevelStay()
    {
        if (!Activity.IsFinalRewardFound || !Currencies.CanAffordOrTip(CurrencyID.Premium, Halloween2024Manager.LevelStayCost))
            return;
        using (QVSaveLoad.Together())
        {
            Currencies.Charge(CurrencyID.Premium, Halloween2024Manager.LevelStayCost, "");
            Activity.TryJarLevelUp();
        }
        RefreshThis();
    }

    private void Event_LevelRestart()
    {
        if (Activity.IsFinalRewardFound)
            Activity.JarLevelReset();
        RefreshThis();
    }

    private void RefreshThis()
    {
        if (Activity.IsFinalRewardFound && !Activity.IsMaxJarsLevel())
            Activity.TryJarLevelUp();
        var states = Activity.GetJars();
        int level = Activity.GetJarsLevel();
        bool isOver = Activity.IsFinalRewardFound;
        taskPip.SetActive(Activity.Task_GetIconPipState());
        hammerLabel.Text = Activity.GetHammerAmount().ToThousandthString();
        bigCard.Show(Activity.GetCurLevelFinishReward().name!, 0, KitCellState.Ready);
        jarGrid.Fill(jars, "UI_H2024_JarItem", states.Count, (jar, i) =>
        {
            jar.Object.Name = $"Jar{i + 1}";
            jar.SetInfo(i, states[i] != 0, Event_BreakJar);
            jar.SetLook(level, Activity.GetJarContent(states[i]));
        });
        foreach (var (k, mark) in levelMarks.Children.Index())
        {
            mark.Find("Open")!.SetActive(level < k);
            mark.Find("Done")!.SetActive(level >= k);
            mark.Find("Elf")!.Get<KitIcon>()!.ShowReward(Halloween2024Manager.FinishRewardOf(k).name!);
        }
        float broken = isOver ? 1 : states.Count(static state => state > 0) / (float)Halloween2024Manager.JarCount;
        levelTrack.Show((level + broken) * LevelShare, "");
        choiceView.SetActive(isOver);
        ShowGemBar(isOver);
    }
}
