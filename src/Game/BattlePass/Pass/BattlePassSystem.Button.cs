/*
 * Builds the pass button inside its HUD container and keeps it in step with the pass.
 * ShowOrHideSystem decides whether the container shows, setting the system up first if needed, and
 * then has RefreshBattlePassContainer update the glow, the task icon and the progress animation.
 * BuildButton runs each time a look is loaded, and its result tells the loader whether the look's
 * template could be spawned. A click leads to the panel through ClickButton.
 */
namespace Zuvivi.BattlePass;

// The pass button. Its template has no behaviour of its own, so that a copy of it is only a picture.
public sealed partial class BattlePassSystem
{
    private const string defaultBtnName = "Btn_BattlePass";
    private const string EffectTemplate = "Effect/UI_BP_Effect";
    private const int August = 8;
    private const int November = 11;

    private SceneObject? ui_btn_effect;

    public SceneObject? btn_BattlePass { get; private set; }

    public Label? progressLabel { get; private set; }

    private static UIPanel_MainPanel Hud => CommonUISystem.Instance!.mainPanel!;

    public static string EmblemOf(int month) => $"BattlePass_Icon{month}";

    public static BattlePassIconType GetCurrentTaskIconType() => Pass.GetCurrentTaskIconType();

    /// <summary>
    /// Returns false with an empty name for a kind without a picture, such as None; the caller then
    /// hides the icon.
    /// </summary>
    public static bool GetCurrentTaskIconSpriteName(BattlePassIconType iconType, out string spriteName)
    {
        spriteName = iconType switch
        {
            BattlePassIconType.HarvestAny => "GoldPassIcon1",
            BattlePassIconType.HarvestFromFlower => "GoldPassIcon2",
            BattlePassIconType.CreateStar => "GoldPassIcon3",
            BattlePassIconType.HealDeadland => "GoldPassIcon4",
            BattlePassIconType.MergeEggOrElf => "GoldPassIcon5",
            BattlePassIconType.MergeFlower => "GoldPassIcon6",
            BattlePassIconType.MergeAny => "GoldPassIcon7",
            _ => "",
        };
        return spriteName.Length > 0;
    }

    /// <summary>The button has its place on the HUD, be that hidden or not.</summary>
    public bool IsButtonOn => Hud.battlePassContainer.OrNone() is { Active: true };

    public void ShowOrHideSystem()
    {
        // Comes before InitSystem, because the look and the emblem are picked by MonthlyIndex,
        // which this may change.
        Pass.CheckMonth();
        if (!isInit)
            InitSystem();
        // Looks at the fog only in a home area; elsewhere isUnlock keeps its last value.
        Pass.CheckUnlockCondition();
        bool isShown = Pass is { isOpenConfig: true, isUnlock: true } && !Game.InAwayLevel && HudButtons.Find("Btn_Season").IsPresented;
        Hud.battlePassContainer!.SetActive(isShown);
        if (!isShown)
            return;
        // The flag is in the session's state, not in this object, so another system in the same
        // session doesn't report the icon again.
        var my = Session.Of<State>();
        if (!my.HasTrackedIcon)
            QVAnalyticsHelper.NormalBPInfo("show_icon");
        my.HasTrackedIcon = true;
        ShowCreature();
        RefreshBattlePassContainer();
    }

    /// <summary>Lights the button while rewards wait, and shows the task and its progress.</summary>
    public void RefreshBattlePassContainer()
    {
        if (!isInit)
            return;
        Hud.battlePass_TaskProgress.SetActive(false);
        Hud.battlePass_FinishContainer.SetActive(false);
        ui_btn_effect.TrySetActive(Pass.CanReceiveCount() > 0);
        bool hasIcon = GetCurrentTaskIconSpriteName(GetCurrentTaskIconType(), out string sprite);
        Hud.battlePass_TaskIcon.Object.SetActive(hasIcon);
        if (hasIcon)
            Hud.battlePass_TaskIcon.SpriteName = sprite;
        // The label is only compared here, not written. BuildButton fills it with the current
        // progress, so a newly built button doesn't play the animation until the progress changes.
        if (progressLabel.OrNone()?.Text != Pass.UITimesProgress)
            Hud.battlePassAnim.Play();
    }

    private bool BuildButton()
    {
        var pool = UIPoolManager.Instance!;
        if (btn_BattlePass.Exists())
        {
            // The effect is a child of the button, so it goes back to the pool before the button
            // is destroyed with all that is in it.
            pool.UnSpawn(EffectTemplate, ui_btn_effect);
            btn_BattlePass.Destroy();
        }
        // On false, LoadBattlePassConfig tries again with the common look.
        if ((btn_BattlePass = pool.Spawn(battlePassConfig.btnName, Hud.battlePassContainer!.Children[0].Children[0])) is not { } button)
            return false;
        button.Name = defaultBtnName;
        button.OnClick(ClickButton);
        progressLabel = button.Find("Progress/Label")!.Get<Label>()!;
        progressLabel.Text = Pass.UITimesProgress;
        // Starts dark; RefreshBattlePassContainer lights it when rewards wait.
        ui_btn_effect = pool.Spawn(EffectTemplate, button, active: false);
        button.Find("Emblem")!.Get<SpriteWidget>()!.SpriteName = EmblemOf(Pass.MonthlyIndex);
        var size = button.Get<Widget>()!.Size;
        // The offset grows with the button: a size of 200 by 100 gives (-60, 40, 0).
        BlackFridayManager.Instance.CreateBFLogo(button, true, 2, new Vector3(-0.3f * size.X, 0.4f * size.Y, 0));
        return true;
    }

    private static void ShowCreature()
    {
        if (Pass.GetRewardPayGoodZuvivi() is not { } creature)
            return;
        // In these two months the first member of the chain that is a creature and not an egg is
        // shown instead. Without a chain or such a member, the reward's own creature stays.
        if (Pass.MonthlyIndex is August or November)
            creature = creature.ChainObj?.Chain.FirstOrDefault(static member => member is { IsEgg: false, AsMonsterDef: not null })
                ?? creature;
        LevelSceneCommonUISystem.Instance?.ShowSeasonCreature(creature);
    }
}
