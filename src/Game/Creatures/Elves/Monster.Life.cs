using System.Collections;

namespace Zuvivi.Creatures;

// A creature's arrival in a level, and its removal.
public partial class Monster
{
    private const float ChanceToGreetAwayFromHome = 0.3f;
    private const string FliesToBook = "Particle_FlyToUI";

    public static IReadOnlyList<int> GoogleAchieveMonsters { get; } = [5, 10, 20, 50, 100, 200];

    public override void MainInitialization()
    {
        if (m_initialized)
            return;
        base.MainInitialization();
        if (State is MatchStateID.Death or MatchStateID.Icon or MatchStateID.DrawOnly || Game.CurrentLevel is null)
            return;
        Monsters.Add(this);
        int place = BestBuilders.FindIndex(other => BuildMultiplierOf(other) <= BuildMultiplierOf(this));
        BestBuilders.Insert(place < 0 ? BestBuilders.Count : place, this);
        InitLevelIDs();
        if (!LoadedFromSave)
            RefreshWorkCapacity(0);
        if (Game.InAHomeArea && !m_beingHomeObject.Exists())
            m_beingHomeObject = Globals.RandomElement(Component_MonsterHome.GetHomesToSleepIn())?.m_drawnObject;
        if (!LoadedFromSave)
        {
            JustBorn();
            TryFlyToBook();
        }
        TriggerObjSpawnEvent();
        UpdateGoogleAchievement_Monster(NumMonsters);

        static float BuildMultiplierOf(Monster monster) => monster.MonsterDef?.BuildSpeedMultiplier ?? 1;
    }

    /// <summary>It is in this level now, and belongs to it when the level is a home and it had none.</summary>
    public void InitLevelIDs()
    {
        m_currentLevelID = Game.CurrentLevelID;
        if (Game.InAHomeArea && !HasAHome)
            m_homeLevelID = m_currentLevelID;
        OwnedMonsterManager.UpdateMonsterData(this);
    }

    public static void LevelLoadComplete()
    {
        GoalManager.ZuviviPowerChanged();
        GoalManager.UpdateAllLeafFogGoalState();
    }

    public void UpdateGoogleAchievement_Monster(int count)
    {
        if (QVNakamaFriendService.Instance?.GetMyUserModel() is not { } me)
            return;
        bool isAny = false;
        for (int i = 0; i < GoogleAchieveMonsters.Count && count >= GoogleAchieveMonsters[i]; i++)
        {
            if (me.GoogleAchieveMonsterNumber is not { } flags || i >= flags.Length || flags[i])
                continue;
            NorvikSdk.UpdateGoogleAchievement(
                "m_" + GoogleAchieveMonsters[i].ToString(System.Globalization.CultureInfo.InvariantCulture),
                1
            );
            flags[i] = isAny = true;
        }
        if (isAny)
            QVNakamaFriendService.SaveUserModalPlayer(me);
    }

    public override void DestroyDrawnObject(DeathReasonID reason)
    {
        RemoveFloatingTips();
        if (MonsterState == MonsterStateID.Build)
            StopBuilding();
        else if (MonsterState == MonsterStateID.Harvest)
            StopHarvesting();
        else if (MonsterState == MonsterStateID.Attack)
            StopAttacking();
        Monsters.Remove(this);
        ActiveMonsters.Remove(this);
        BestBuilders.Remove(this);
        if (reason != DeathReasonID.UnSummoned && !IsIcon)
            OwnedMonsterManager.TryRemoveMonster(this);
        base.DestroyDrawnObject(reason);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_idleTimer = new Timer(k_idleTimeRange);
        spriteRender = spriteRender.OrNone() ?? Object.GetBelow<SpriteRenderer>(includeInactive: true);
    }

    private void JustBorn()
    {
        if (!ActiveMonsters.Contains(this))
            ActiveMonsters.Add(this);
        Cheer();
        if (Object.ActiveInHierarchy && Game.InLevelOrHome && (Game.InAHomeArea || Globals.Chance(ChanceToGreetAwayFromHome)))
            StartRoutine(Greet());
        MusicManager.TryStartOrContinueTrack();
        if (FirstName.Length == 0)
            FirstName = ElfNames.Any();
        AddHatchingBonus();
    }

    private IEnumerator Greet()
    {
        yield return Wait.Seconds(2);
        if (!Selected)
            Shouts.Shout(ShoutCategoryID.Hi, ShoutTemplateID.FloatingTextPro_ShoutYelloPurple, this);
    }

    // Notifies the book of creatures.
    private void TryFlyToBook()
    {
        if (
            !Game.InAHomeArea
            || UIManager.HasUI
            || !GuidePlayManager.IsNoPlay
            || !Object.ActiveInHierarchy
            || CommonUISystem.Instance?.mainPanel
                is not { Obj_ZuviviBookButton: { ActiveInHierarchy: true } button, zuviviBookFlyTran: { } target }
        )
            return;
        if (Globals.CreateFromTemplateAt(FliesToBook, Position3D) is { } spark)
            spark
                .GetOrAdd<WorldSceneObjectFlyToUI>()
                .SetFlyToUI(target, () =>
                {
                    if (GuidePlayManager.IsNoPlay)
                        Tween.PunchPosition(button, "ZuviviBookShake", 1, 0.01f, 0.01f, TweenLoop.None);
                });
    }
}
