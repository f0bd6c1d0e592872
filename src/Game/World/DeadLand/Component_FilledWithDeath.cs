namespace Zuvivi.Worlds;

/// <summary>
/// Makes a cell or an item dead until it is healed: it greys the sprites, counts the healing, and gives the land back with
/// points, and with life orbs for what was too much.
/// </summary>
public sealed partial class Component_FilledWithDeath : Component
{
    private const int ImmuneLevel = 10;
    private const int FirstRecountedLevel = 11;
    private const int LargestOldMaxHP = 300000;
    private const float k_secondsForHPChange = 0.75f;
    private const float k_METER_TIMEOUT_HEAL_SEQUENCE = 0.75f;
    private const float k_METER_TIMEOUT_TAPPED_BY_PLAYER = 2;
    private const float SecondsForEachTint = 0.25f;
    private const string HiddenTexts = "TextShow";

    private readonly DeathTint tint = new();
    private DeadLevel? m_deadLevel;
    private SceneObject? m_root;
    private int m_startingDeadLevel;
    private float m_maxHP;
    private float m_HP;
    private float m_HP_Target;
    private float m_HP_DeltaPerSec;
    private float m_HPOverheal;
    private int m_revivalPoints;
    private float m_revivalPointsMultiplier = 1;
    private bool m_InitDeadLevelFlag;
    private int m_currentFlashDeadLevel;
    private float flashTimeLeft;
    private float overhealTimeLeft = 1;

    // Nothing moves, so there is nothing to do each frame. Most dead land is like that.
    private bool isAtRest;

    /// <summary>Raised when it is healed.</summary>
    public event Action? Event_OnRevived;

    public static UberDictionary<int, DeadLevel> DeadLevels => My.DeadLevels;

    /// <summary>The same levels in the order in which the tables give them.</summary>
    public static List<DeadLevel> LowToHighDeadLevels => My.LowToHighDeadLevels;

    /// <summary>True from the moment it lives again; the component itself goes at the end of the frame.</summary>
    public bool Destroyed { get; private set; }

    public DeadLevel? DeadLevel => m_deadLevel;

    /// <summary>Healing that is still needed.</summary>
    public float HP_Target => m_HP_Target;

    public bool NeedsMoreHealing => m_HP_Target > 0;

    /// <summary>No life orb can heal this land.</summary>
    public bool IsImmune => m_startingDeadLevel == ImmuneLevel;

    private static Levels My => Session.Of<Levels>();

    public static void AddDeadLevel(int deadLevelValue, int deadHP, float deadSaturation, float deadBrightness, int revivalScore)
    {
        var level = new DeadLevel(deadLevelValue, deadHP, deadSaturation, deadBrightness, revivalScore);
        DeadLevels.Add(deadLevelValue, level);
        LowToHighDeadLevels.Add(level);
    }

    /// <summary>Begins at the full hit points of a level, once.</summary>
    /// <param name="root">Everything below it is greyed.</param>
    public void InitDeadLevel(int level, SceneObject root, bool giveRevivalScore)
    {
        if (m_InitDeadLevelFlag)
            return;
        var known = DeadLevels[level];
        float hp = known?.HP ?? 1;
        InitDeadLevel(level, root, hp, hp, giveRevivalScore ? known?.RevivalScore ?? 0 : 0, 1);
    }

    public void InitDeadLevel(int level, SceneObject root, float startingHP, float maxHP, int revivalPoints, float revivalPointsMult)
    {
        if (DeadLevels[level] is not { } known)
        {
            GuiManager.ErrorMessage($"DeadLevels dictionary doesn't yet have any notion of a dead level value of {level}");
            return;
        }
        (m_root, m_deadLevel, m_startingDeadLevel) = (root, known, level);
        (m_maxHP, m_HP, m_HP_Target) = (maxHP, startingHP, startingHP);
        (m_revivalPoints, m_revivalPointsMultiplier) = (revivalPoints, revivalPointsMult);
        m_currentFlashDeadLevel = level;
        flashTimeLeft = SecondsForEachTint;
        m_InitDeadLevelFlag = true;
        isAtRest = false;
        UpdateRendererSetAndAlignVisuals();
    }

    public void InitFromSave(SaveData_DeathComponent record, SceneObject root)
    {
        InitDeadLevel(
            record.m_deadLevel,
            root,
            Math.Max(record.m_HP_Target, 0),
            record.m_maxHP,
            record.m_revivalPoints,
            record.m_revivalPointsMultiplier
        );
        m_HPOverheal = Math.Max(-record.m_HP_Target, 0);
    }

    /// <summary>
    /// Tells saved land what level the map gives it. High levels once needed more healing: what was done there counts on.
    /// </summary>
    public void SetOriginalDeadLevelValue(int originalVal)
    {
        m_startingDeadLevel = originalVal;
        if (originalVal < FirstRecountedLevel || m_maxHP <= LargestOldMaxHP || DeadLevels[originalVal] is not { } level)
            return;
        float healed = m_maxHP - m_HP;
        InitDeadLevel(
            originalVal,
            m_root!,
            healed < level.HP ? level.HP - healed : 1,
            level.HP,
            m_revivalPoints,
            m_revivalPointsMultiplier
        );
    }

    public void HitByLifeParticle(float strength, int particleItemLevel)
    {
        if (IsImmune)
        {
            Session.Log.Info("-- Super Area:Return.");
            TryShowMeter();
            StartMeterTimeout(k_METER_TIMEOUT_TAPPED_BY_PLAYER);
            return;
        }
        m_HP_Target -= strength;
        if (m_HP_Target < 1)
            LevelUtils.Stats.noOfTilesHealedByHearts++;
        if (m_HP_Target < 0)
        {
            m_HPOverheal -= m_HP_Target;
            m_HP_Target = 0;
        }
        if (m_HP_Target != m_HP)
        {
            TryShowMeter();
            BeginHealing(particleItemLevel);
        }
        isAtRest = false;
    }

    /// <summary>Heals everything, even land that is immune to life orbs.</summary>
    public void HitByInfiniteHeal()
    {
        m_HP_Target = 0;
        isAtRest = false;
        if (m_HP <= 0)
            return;
        if (!IsImmune)
            TryShowMeter();
        BeginHealing(particleItemLevel: 8);
    }

    /// <summary>Heals it without effects, for a share of the points.</summary>
    public void InstantHeal(float pointsMultiplier)
    {
        m_HP = m_HP_Target = 0;
        m_revivalPointsMultiplier = pointsMultiplier;
        StartMeterTimeout(k_METER_TIMEOUT_HEAL_SEQUENCE);
        isAtRest = false;
    }

    /// <summary>Revives at once an item whose land was healed.</summary>
    public void RemoveAllDeathComponents() => ReturnToLife();

    /// <summary>
    /// Land that is healed but still shows its meter is saved as well, with excess healing as negative hit points. It revives when it
    /// is loaded.
    /// </summary>
    public SaveData_DeathComponent GetSaveDataObject() =>
        new()
        {
            m_deadLevel = m_deadLevel?.Level ?? 0,
            m_HP_Target = (int)(m_HP_Target - m_HPOverheal),
            m_maxHP = (int)m_maxHP,
            m_revivalPoints = m_revivalPoints,
            m_revivalPointsMultiplier = m_revivalPointsMultiplier,
        };

    protected override void OnStarted() => ShowTexts(false);

    protected override void OnDisabled() => ShowTexts(true);

    protected override void OnFrame()
    {
        if (isAtRest)
            return;
        float seconds = Session.Clock.FrameTime;
        UpdateHP(seconds);
        UpdateMeterTimeout(seconds);
        UpdateProgressMeter();
        if (!UpdateFlash(seconds))
            return;
        if (m_HP <= 0 && !isShowingInfoPopup)
        {
            ReturnToLife();
            return;
        }
        if (m_HPOverheal > 0 && (overhealTimeLeft -= seconds) <= 0)
        {
            overhealTimeLeft = 1;
            CreateLifeParticlesIfOverhealed();
        }
        isAtRest = m_HP <= m_HP_Target && m_HP > 0 && m_HPOverheal <= 0 && !isShowingInfoPopup && !isInfoTimerActive && !IsFlashing;
    }

    private void BeginHealing(int particleItemLevel)
    {
        m_HP_DeltaPerSec = (m_HP - m_HP_Target) / k_secondsForHPChange;
        Flash();
        Sparkle(Object.Position, particleItemLevel);
    }

    /// <summary>A life orb has hit something there: the higher its level, the more it sparkles.</summary>
    internal static void Sparkle(Vector3 place, int particleItemLevel)
    {
        if (Globals.CreateFromTemplateAt("ParticleRoot_LifeParticleHit", place) is { } hit)
            foreach (var particles in hit.GetAllBelow<ParticleSystem>())
                particles.RateFactor *= 2 * particleItemLevel - 1;
    }

    private void UpdateHP(float seconds)
    {
        if (m_HP == 0 || m_HP <= m_HP_Target)
            return;
        m_HP -= m_HP_DeltaPerSec * seconds;
        if (m_HP <= m_HP_Target)
        {
            m_HP = m_HP_Target;
            StartMeterTimeout(k_METER_TIMEOUT_HEAL_SEQUENCE);
        }
        for (int i = LowToHighDeadLevels.Count - 1; i >= 0; i--)
            if (LowToHighDeadLevels[i].HP < m_HP)
            {
                m_deadLevel = LowToHighDeadLevels[i];
                break;
            }
    }

    private void ReturnToLife()
    {
        Show(null);
        if (m_revivalPoints > 0 && m_deadLevel is not null)
        {
            int points = (int)(m_revivalPointsMultiplier * m_revivalPoints);
            if (points > 0)
            {
                Game.CurrentLevel?.UpdatePointsCount(points);
                FloatingText.CreateDeathHealedPointsText(
                    points,
                    FloatingTextManager.PointsAmountTemplates.FirstOrDefault(),
                    Object.Position
                );
            }
        }
        TryDestroyMeter();
        Globals.CreateFromTemplateAt("ParticleRoot_TileRestored", Object.Position);
        CreateLifeParticlesIfOverhealed();
        Destroy();
        Destroyed = true;
        Event_OnRevived?.Invoke();

        if (Object.Get<DrawnObject>() is not { } item)
            return;
        LifeCycleMgr.Instance.OnItemUncovered(item);
        TimeChestManager.TryCreateTimeChest(item);
    }

    private void ShowTexts(bool show)
    {
        foreach (var child in Object.Children)
            if (child.Name == HiddenTexts)
                child.SetActive(show);
    }

    private sealed class Levels
    {
        public readonly UberDictionary<int, DeadLevel> DeadLevels = new("DeadLevels", "Component_FilledWithDeath");
        public readonly List<DeadLevel> LowToHighDeadLevels = [];
    }
}
