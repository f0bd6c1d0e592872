namespace Zuvivi.Creatures;

/// <summary>A grimling that kills land and breaks things.</summary>
public sealed partial class Enemy : Being
{
    private const float ChanceToShout = 0.2f;
    private const float ChanceToLeaveDeadLand = 0.8f;

    // Steps are seen for this long, so that a pause between two frames doesn't stop the legs.
    private const float SecondsOfStep = 0.12f;

    private static readonly RangeF k_spawnIdleTimeRange = new(4, 10);
    private static readonly RangeF k_scaleVariation = new(0.8f, 1.2f);

    [Authored(Optional = true)]
    public SceneObject? m_EyesEvil;
    public EnemyStateID EnemyState;
    public Timer m_spawnTimer = new();
    public int m_darkMagicAudioLoopID = -1;

    private Vector2 lastPlace;
    private float stepLeft;

    public static List<Enemy> Enemies => Session.Of<Shared>().Enemies;

    /// <summary>The flat picture, which icons show.</summary>
    [Authored]
    public SpriteRenderer Picture { get; private set; } = null!;

    /// <summary>The body with its joints, which the board shows.</summary>
    [Authored]
    public Puppet Body { get; private set; } = null!;

    public EnemyDefinition EnemyDef => (EnemyDefinition)Definition!;

    public static int GetNumLivingEnemies() => Enemies.Count;

    public static int CountNumInState(EnemyStateID state) => Enemies.Count(enemy => enemy.EnemyState == state);

    public static Enemy? GetEnemyWithLeastLife()
    {
        Enemy? weakest = null;
        foreach (var enemy in Enemies)
            if (enemy is { Killed: false, IsInAKillableState: true } && (weakest is null || enemy.HP < weakest.HP))
                weakest = enemy;
        return weakest;
    }

    public static void Enemy_SceneChangeCleanup() => Enemies.Clear();

    public override void MainInitialization()
    {
        if (m_initialized)
            return;
        base.MainInitialization();
        if (State is MatchStateID.Death or MatchStateID.Icon or MatchStateID.DrawOnly)
            return;
        m_idleTimer = new Timer(EnemyDef.IdleTimeRange);
        Enemies.Add(this);
        Picture.Color = Picture.Color.WithAlpha(0);
        Body.Object.SetActive(true);
        if (m_EyesEvil is { } sign)
            sign.LocalPosition = sign.LocalPosition with { Y = Picture.Sprite!.Bounds.Max.Y };
    }

    public void SpawnInit()
    {
        EnemyState = EnemyStateID.Spawning;
        m_spawnTimer = new Timer(k_spawnIdleTimeRange);
    }

    public bool SetToIdleIfInterruptible(bool allowForceDropOfItem, bool allowDestructionOfDropItem)
    {
        switch (EnemyState)
        {
            case EnemyStateID.DropItem when !allowForceDropOfItem || !TryForceDropCarriedItem(allowDestructionOfDropItem):
                return false;
            case EnemyStateID.Idle or EnemyStateID.Wander or EnemyStateID.DropItem:
                SetToIdle();
                return true;
            // Ordinary states, which are merely not to be interrupted.
            case EnemyStateID.Spawning or EnemyStateID.KillTile or EnemyStateID.BreakSomething:
                return false;
            default:
                GuiManager.ErrorMessage("Unhandled state in Enemy.cs::SetToIdleIfInterruptible()");
                return false;
        }
    }

    public override void SetToIdle()
    {
        base.SetToIdle();
        EnemyState = EnemyStateID.Idle;
        m_EyesEvil?.SetActive(false);
    }

    public override void SetToWander()
    {
        base.SetToWander();
        EnemyState = EnemyStateID.Wander;
    }

    public override void CarryAndDrop(DrawnObject item)
    {
        EnemyState = EnemyStateID.DropItem;
        base.CarryAndDrop(item);
    }

    public override void Tapped()
    {
        base.Tapped();
        if (BeingIsAttackable)
            Monster.TrySendAttackerToTarget(this);
    }

    public override void DoubleTapped()
    {
        base.DoubleTapped();
        if (BeingIsAttackable)
            Monster.TrySendAllAttackersToTarget(this);
    }

    public override void DroppedOnPotentialActionObject(DrawnObject target, bool showText) { }

    public override void DieFromNoHP()
    {
        GoalManager.GrimlingKilled();
        // It shrinks away for a moment, and must not shoot meanwhile.
        StopEvilAction();
        base.DieFromNoHP();
    }

    public override void DestroyDrawnObject(DeathReasonID reason)
    {
        StopEvilAction();
        if (
            !Enemies.Remove(this)
            && m_initialized
            && !IsIcon
            && State is not (MatchStateID.Death or MatchStateID.DrawOnly or MatchStateID.ForSaveData)
        )
            GuiManager.ErrorMessage($"Trying to remove Enemy from Enemies List, but it isn't there: {Name} {GUID_String}");
        base.DestroyDrawnObject(reason);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        float size = k_scaleVariation.Random();
        m_restingScale = m_originalScale = Object.LocalScale = (Object.LocalScale * size) with { Z = 1 };
    }

    protected override void OnDestroyed()
    {
        Enemies.Remove(this);
        StopChannelSound();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Game.CurrentLevel is null || Game.IsSimulationPaused || State != MatchStateID.Idle)
            return;
        EnemyUpdate();
        stepLeft = Position2D == lastPlace ? stepLeft - Session.Clock.FrameTime : SecondsOfStep;
        lastPlace = Position2D;
        Body.Play(
            stepLeft > 0
                ? "walk"
                : EnemyState switch
                {
                    EnemyStateID.KillTile or EnemyStateID.BreakSomething => "work",
                    EnemyStateID.Spawning => "cheer",
                    _ => "idle",
                }
        );
    }

    private void EnemyUpdate()
    {
        switch (EnemyState)
        {
            case EnemyStateID.Idle:
                if (m_idleTimer.IsUpdateDone(Session.Clock.FrameTime))
                    ChooseAnAction();
                break;
            case EnemyStateID.Spawning:
                if (!m_spawnTimer.IsUpdateDone(Session.Clock.FrameTime))
                    break;
                if (Globals.Chance(ChanceToShout))
                    Shouts.Shout(ShoutCategoryID.EnemyAppear, ShoutTemplateID.FloatingTextPro_ShoutRed, this);
                ChooseAnAction();
                break;
            case EnemyStateID.DropItem:
                BeingUpdate_DropItem();
                break;
            case EnemyStateID.Wander:
                BeingUpdate_Wander();
                break;
            case EnemyStateID.KillTile:
                Update_KillTile();
                break;
            case EnemyStateID.StealSomething:
                break;
            case EnemyStateID.BreakSomething:
                Update_BreakSomething();
                break;
            default:
                GuiManager.ErrorMessage("Unandled Enemey State: " + EnemyState);
                break;
        }
    }

    private void ChooseAnAction()
    {
        if (!Game.InAHomeArea && Globals.Chance(EnemyDef.Chance_EvilAction))
            ChooseEvilAction();
        else
            ChooseBenignAction();
    }

    private void ChooseBenignAction()
    {
        // In a lost level no living cell is left to walk to.
        if (Board.Instance!.LivingCells.Count == 0 || IsOverDeadTile && !Globals.Chance(ChanceToLeaveDeadLand))
            SetToIdle();
        else
            SetToWander();
    }

    private sealed class Shared
    {
        public readonly List<Enemy> Enemies = [];
    }
}
