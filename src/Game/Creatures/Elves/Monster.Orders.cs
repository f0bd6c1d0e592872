namespace Zuvivi.Creatures;

// What the player tells creatures to do.
public partial class Monster
{
    private const float ChanceOfBattleCry = 0.15f;
    private const float ChanceOfAnswer = 0.05f;
    private const string HarvestTip = "WorldUI_ItemCollect_Popup";

    private DrawnObject? tipsOver;

    public override void DroppedOnPotentialActionObject(DrawnObject target, bool showText)
    {
        if (MonsterState != MonsterStateID.Idle)
            return;
        if (target.Definition is { ZuviviBreakable: true } && target.AvailableForGeneralUse())
        {
            Report();
            InitiatePlayerDirectedAttackOn(target);
            return;
        }
        if (!HasWorkCapacityAvailable())
        {
            if (showText)
                FloatingText.CreateInfoText(LocalizedText.Info_TooTired, InfoTextColorID.Red, this);
            return;
        }
        if (target.TryReserveForBuild(this))
        {
            Report();
            InitiateBuildOnReservedObject(target, AutonomyLevelID.UserDirected);
        }
        else if (target.TryReserveForHarvest(this, AutonomyLevelID.UserDirected))
        {
            Report();
            doubleTapOrSwoopFlag = true;
            InitiateHarvestOnReservedObject(target, AutonomyLevelID.UserDirected);
        }
        else if (target.WorkOnIsAvailable())
        {
            Report();
            InitiateWorkOnObject(target, AutonomyLevelID.UserDirected);
        }
        else if (target.TryReserveForLeafBuild(this))
        {
            Report();
            InitiateLeafBuildOnReservedObject(target, AutonomyLevelID.UserDirected);
        }
        else
        {
            return;
        }
        PlayUserDirectedFeedback();

        void Report()
        {
            GameActionHandler.RegisterAction(GameActionTypeID.DropZuviviOn, target);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.DropZuviviOn, target);
        }
    }

    public void DroppedOnPotentialActionObjectFromGuide(DrawnObject target) => DroppedOnPotentialActionObject(target, showText: true);

    public void InitiatePlayerDirectedAttackOn(DrawnObject target)
    {
        InitiateAttackOn(target, AutonomyLevelID.UserDirected);
        if (Globals.Chance(ChanceOfBattleCry))
            Shouts.Shout(ShoutCategoryID.BattleCry, ShoutTemplateID.FloatingTextPro_ShoutYelloPurple, this);
        if (Create("RedTarget") is { } mark)
        {
            float height = target.DrawnCenter.Y - target.Y;
            mark.Root.SetParent(target.Root);
            mark.SetLocalRootPosition(0, height, -1);
            AudioManager.PlayAt(AudioManager.SFX_TargetEnemy, mark.Position3D);
        }
        m_userCampIntent.Set(target, MonsterStateID.Attack);
    }

    public void PlayUserDirectedFeedback()
    {
        if (!s_playedUserDirectedFeedbackThisFrame)
        {
            AudioManager.PlayAt(AudioManager.SFX_MonsterUserDirectedActionDrop, Position3D);
            Globals.CreateFromTemplateAt("ParticleRoot_UserDirectedAction", m_actionTarget.OrNone()?.Position3D ?? Position3D);
            s_playedUserDirectedFeedbackThisFrame = true;
        }
        if (Globals.Chance(ChanceOfAnswer))
            Shouts.Shout(ShoutCategoryID.UserDirect, ShoutTemplateID.FloatingTextPro_ShoutYelloPurple, this);
    }

    /// <summary>Shows what it would do with the item under the finger.</summary>
    /// <returns>True over something that it can be put to.</returns>
    public override bool UpdateDragTargetFeedback(DrawnObject? target)
    {
        if (MonsterState != MonsterStateID.Idle)
            return false;
        if (target is not null && target.Exists())
        {
            if (target.Definition is { ZuviviBreakable: true } && target.AvailableForGeneralUse())
                return Highlight(target, LocalizedText.ActionText_Destroy);
            if (target.Build_IsAvailable())
                return Highlight(target, LocalizedText.ActionText_Build);
            if (target.Harvest_IsAvailable(AutonomyLevelID.UserDirected))
            {
                RemoveTipsElsewhere(target);
                Highlight(target, LocalizedText.Valued(LocalizedText.ActionText_Harvest, target.HarvestChargesLeft), hideInfo: true);
                if (!_floatingTips.Exists() && !PausedByGuide)
                    ShowHarvestTips(target);
                return true;
            }
            if (target.HarvestAvailableButFull(AutonomyLevelID.UserDirected))
            {
                RemoveTipsElsewhere(target);
                if (!_floatingTips.Exists() && !PausedByGuide)
                    ShowTips(target, harvestEnable: false, harvestLeft: -1, fullHarvest: true);
            }
            else if (target.LeafBuildNeedActivate())
            {
                return Highlight(target, LocalizedText.ActionText_Build);
            }
        }
        DropTarget.Hide();
        return false;
    }

    private bool Highlight(DrawnObject target, string text, bool hideInfo = false)
    {
        ClearLabel();
        DropTarget.Show(target, text, hideInfo);
        return true;
    }

    private void RemoveTipsElsewhere(DrawnObject target)
    {
        if (tipsOver != target)
            RemoveFloatingTips();
    }

    private void ShowHarvestTips(DrawnObject target) =>
        ShowTips(target, target.Definition is { HarvestSeconds: > 0 }, target.HarvestChargesLeft, fullHarvest: false);

    private void ShowTips(DrawnObject target, bool harvestEnable, int harvestLeft, bool fullHarvest) =>
        (_floatingTips, tipsOver) = (
            FloatingTips.CreateInfoTips(HarvestTip, target.PositionTopCenter, harvestEnable, harvestLeft, fullHarvest),
            target
        );
}
