namespace Zuvivi.Creatures;

// How often a creature works before it must sleep.
public partial class Monster
{
    private const int BonusWhenHatchedAtHome = 5;
    private const int WeakCamp = 10;

    /// <summary>Away from home the work capacity is unlimited, and at home for as long as there is no bed.</summary>
    public bool HasWorkCapacityAvailable() => !Game.InAHomeArea || m_workCapacityLeft > 0 || !ExistHome();

    /// <summary>Counts a piece of work, once there is a home to sleep in.</summary>
    public void TryUseAWorkCapacity()
    {
        if (Game.InAHomeArea && ExistHome())
        {
            if (!ElfInfinityEnergy.Instance.IsInInfinity())
                m_workCapacityLeft--;
            if (!Milestone.FirstNight.IsReached())
            {
                if (workTimesBeforeTutorAllAsleep < 1)
                    DelayInvoke.DelayDo(AllMonsterToSleep, 1);
                else
                    workTimesBeforeTutorAllAsleep--;
            }
        }
        m_workCapacityLeft = Math.Max(m_workCapacityLeft, 0);
        if (m_workCapacityLeft == 0)
            ShowTired();
        if (m_actionTarget.Exists() && m_actionTarget.leafConstructible.Exists())
            ActivateHarvestVFX();
    }

    /// <summary>Slept well: works as often as its kind does, and some more.</summary>
    public void RefreshWorkCapacity(int bonus)
    {
        m_workCapacityLeft = m_workCapacityInitial = (MonsterDef?.WorkCapacity ?? 0) + bonus;
        skeletalAnimation.OrNone()?.GetBelow<Component_IntervalPlayParticle>(includeInactive: true)?.Object.Destroy();
    }

    /// <summary>Refills every creature's work capacity; those on their way to bed choose a new action.</summary>
    public static void ResetAllMonsterCapacity()
    {
        foreach (var monster in Monsters)
        {
            if (
                monster.BeingSubState_UseObjectState == BeingSubState_UseObjectStateID.EnRoute
                && !monster.SetToIdleIfInterruptible(allowForceDropOfItem: false)
            )
                monster.SetToIdle();
            monster.RefreshWorkCapacity(0);
        }
    }

    public static void AllMonsterToSleep()
    {
        foreach (var monster in ActiveMonsters.ToArray())
        {
            if (!monster.Exists())
                continue;
            monster.m_workCapacityLeft = 0;
            monster.ForceSleep();
        }
    }

    /// <summary>Sends it to bed, also out of a rest at home.</summary>
    public void ForceSleep()
    {
        if (HomeCurrentlyInside.OrNone() is { } home)
        {
            if (!home.Relaxers.Remove(this))
                return;
            home.Sleepers.Add(this);
            MonsterState = MonsterStateID.Sleep;
            return;
        }
        if (SetToIdleIfInterruptible(allowForceDropOfItem: true))
            TrySendToSleep();
    }

    public static int GetTotalRemainingWorkCapacity() => Monsters.Sum(static monster => monster.m_workCapacityLeft);

    /// <summary>The level has a home where creatures can sleep.</summary>
    public static bool ExistHome() => Component_MonsterHome.GetHomesToSleepIn().Count > 0;

    private void AddHatchingBonus()
    {
        if (!Game.InAHomeArea || Definition is not { ItemLevel: 1 })
            return;
        m_workCapacityLeft += BonusWhenHatchedAtHome + (TotalZuviviPower < WeakCamp ? 1 : 0);
        m_workCapacityInitial = m_workCapacityLeft;
    }

    private void ShowTired()
    {
        if (!skeletalAnimation.Exists() || skeletalAnimation.GetBelow<Component_IntervalPlayParticle>(includeInactive: true).Exists())
            return;
        float top = Get<Collider>()?.Bounds.Max.Y ?? Y;
        if (Globals.CreateFromTemplateAt("ParticleRoot_Zzz_Monster", Position3D with { Y = top }) is not { } particles)
            return;
        particles.SetParent(skeletalAnimation);
        particles.LocalPosition = particles.LocalPosition with { Y = particles.LocalPosition.Y / 2 };
    }
}
