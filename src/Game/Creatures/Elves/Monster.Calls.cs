namespace Zuvivi.Creatures;

// Finds creatures that are free to come when the player calls.
public partial class Monster
{
    public static void TrySendZuviviToInteractWithTarget_FromDoubleTap(DrawnObject target)
    {
        if (target.HasActionsAvailable(AutonomyLevelID.UserDirected))
        {
            if (FindAvailableZuvivi() is { } monster)
            {
                monster.DroppedOnPotentialActionObject(target, showText: true);
                target.Deselect();
                LevelUtils.Stats.orderCount++;
            }
            else if (!target.HasUsers && !target.HasZuviviAttackers)
            {
                TellNobodyIsFree(target);
            }
        }
        else if (
            !target.Harvest_IsAvailable(AutonomyLevelID.UserDirected)
            && target is not Being
            && !target.HasHarvester
            && !target.leafConstructible.Exists()
            && !target.leafSellTip.Exists()
        )
        {
            FloatingTips.CreateInfoTips(HarvestTip, target.PositionTopCenter, harvestEnable: false, harvestLeft: -1, fullHarvest: false);
        }
    }

    /// <summary>
    /// Frees an elf that can come: an idle one, else one on an autonomous action, else, where allowed, a sleeping one. It leaves its
    /// work, puts down what it carries, or wakes.
    /// </summary>
    public static Monster? FindAvailableZuvivi()
    {
        foreach (var monster in Monsters)
            if (monster.MonsterState is MonsterStateID.Idle or MonsterStateID.Wander && TryFreeForCall(monster))
                return monster;
        foreach (var monster in Monsters)
            if (monster.MonsterState != MonsterStateID.Attack && TryFreeForCall(monster))
                return monster;
        if (TolmiraAppConfig.MANUAL_WAKE_SLEEP_ENABLED)
            foreach (var monster in Monsters)
                if (monster.HomeCurrentlyInside.OrNone()?.Wake_N_Sleepers(1, 0) is [var woken, ..])
                    return woken;
        return null;
    }

    public static void SendAllAvailableToWorkOn(DrawnObject target)
    {
        if (!target.WorkOnIsAvailable())
            return;
        bool isAnySent = false;
        foreach (var monster in Monsters.ToArray())
        {
            if (
                monster.MonsterState
                    is not (MonsterStateID.Idle or MonsterStateID.Harvest or MonsterStateID.DropItem or MonsterStateID.Wander)
                || !TryFreeForCall(monster)
            )
                continue;
            monster.DroppedOnPotentialActionObject(target, showText: true);
            target.Deselect();
            LevelUtils.Stats.orderCount++;
            isAnySent = true;
        }
        if (!isAnySent && !target.HasUsers && !target.HasZuviviAttackers)
            TellNobodyIsFree(target);
    }

    public static bool TrySendAttackerToTarget(DrawnObject target)
    {
        var monster = Monsters.Find(static monster =>
            monster.MonsterState != MonsterStateID.Attack && monster.SetToIdleIfInterruptible(allowForceDropOfItem: true)
        );
        monster?.InitiatePlayerDirectedAttackOn(target);
        return monster is not null;
    }

    public static void TrySendAllAttackersToTarget(DrawnObject target)
    {
        foreach (var monster in Monsters.ToArray())
            if (monster.MonsterState != MonsterStateID.Attack && monster.SetToIdleIfInterruptible(allowForceDropOfItem: true))
                monster.InitiatePlayerDirectedAttackOn(target);
    }

    public static void PopupWithNoElf()
    {
        if (GetCampZuviviPower() < 1)
        {
            Toast.ShowTip("UI/Tip/NoElf", InfoTextColorID.Red, TextTypeID.LocKey);
            return;
        }
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("Dialogs/Settings_OpenTipsButton"),
                LocalizedText.Get("Script/ElvesAtBreak"),
                UIBtnType.Green,
                LocalizedText.Get("Script/go"),
                JumpToWakeUpElf
            )
        );
    }

    /// <summary>Offers to wake those of the fullest home.</summary>
    public static void JumpToWakeUpElf()
    {
        Component_MonsterHome? fullest = null;
        foreach (var home in Component_MonsterHome.GetAllMonsterHomes())
            if (fullest is null || home.TotalElfNum >= fullest.TotalElfNum)
                fullest = home;
        fullest?.Event_SpeedUpClicked();
    }

    private static bool TryFreeForCall(Monster monster) =>
        monster.AutonomyLevel == AutonomyLevelID.Autonomous
        && monster.HasWorkCapacityAvailable()
        && monster.SetToIdleIfInterruptible(allowForceDropOfItem: true);

    private static void TellNobodyIsFree(DrawnObject target)
    {
        if (Game.InAHomeArea)
            PopupWithNoElf();
        else
            FloatingText.CreateInfoText(LocalizedText.Info_NoZuvivisAvailable, InfoTextColorID.Red, target);
    }
}
