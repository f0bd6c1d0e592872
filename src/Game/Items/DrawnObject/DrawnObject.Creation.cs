namespace Zuvivi.Items;

// An item is created in three steps: copied from its template, given its definition by its creator, and initialised on its first
// frame. Only then are listeners notified.
public partial class DrawnObject
{
    private const string RootTemplate = "Root";
    private const string AnimTargetName = "PosAnimTarget";

    public bool CreatedDuringFreshMapLoad;

    /// <summary>Dead land doesn't cover it when it appears there.</summary>
    public bool MakeImmuneToDeathOnCreation;

    public bool m_initialized { get; protected set; }

    /// <summary>How often it can still make something by itself.</summary>
    public int m_spawnChargesLeft;

    public void SetDefinition(MatchObjectDefinition? definition) => Definition = OriginalDefinition = definition;

    public void SetDefinition(string templateName)
    {
        if (!MatchObjectDefinition.TryGetValue(templateName, out var definition))
            GuiManager.ErrorMessage("This template name links to no item definition: " + templateName);
        SetDefinition(definition);
    }

    protected override void OnCreated()
    {
        m_baseAnimComponent = Object.Get<Component_BaseAnimTween>();
        Constructible = Object.Get<Component_Constructible>();
        WorkableComponent = Object.Get<WorkableOn>();
        m_loot = Object.Get<LootOrb>();

        var place = Object.Position;
        if (!m_root.Exists())
        {
            m_root = MakeRoot(place, Object.Parent);
            Object.SetParent(m_root);
        }
        m_localPositionAnimTarget = MakeRoot(place, m_root);
        m_localPositionAnimTarget.Name = AnimTargetName;
        Object.SetParent(m_localPositionAnimTarget);

        m_originalPosition = m_localPositionAnimTarget.LocalPosition;
        m_restingScale = m_originalScale = defaultScale = Object.LocalScale;
        m_originalRotation = Object.LocalRotation;
        sortGroup = Object.Get<SortGroup>();
        shadow = m_root.GetBelow<ShadowCompanion>(includeInactive: true);
        if (Renderer is { } renderer)
        {
            m_originalSortingLayerID = renderer.SortingLayer;
            m_originalHeightOffsetToTop = renderer.Bounds.Max.Y - m_root.Position.Y;
        }
        defaultSortLayerId = sortGroup?.SortingLayer ?? m_originalSortingLayerID;

        static SceneObject MakeRoot(Vector3 place, SceneObject? parent) => new(RootTemplate, parent) { Position = place };
    }

    protected override void OnStarted()
    {
        MainInitialization();
        CheckHarvest();
        CorrectionOrbLootPos();
    }

    /// <summary>Initialises the item, once. Call it first to use the item before its first frame.</summary>
    public virtual void MainInitialization()
    {
        if (m_initialized)
            return;
        m_initialized = true;
        My.Newborn.Remove(this);
        try
        {
            SetUp();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "MainInitialization error!");
        }
    }

    /// <summary>
    /// Initialises the items created in this frame. A merge has just removed its inputs, and a save must not come between that and its
    /// outputs.
    /// </summary>
    public static void SetUpNewborn()
    {
        var newborn = My.Newborn;
        while (newborn.FirstOrDefault() is { } item)
        {
            newborn.Remove(item);
            if (item.Exists())
                item.MainInitialization();
        }
    }

    private void SetUp()
    {
        SetGuid();
        if (_matchState == MatchStateID.Death)
            return;
        if (Definition is null)
        {
            string name = Object.Name;
            SetDefinition(MatchObjectDefinition.GetDefinition(name) ?? MatchObjectDefinition.GetDefinition(name + "_Root"));
        }
        if (Definition is not { } definition)
        {
            m_root.Destroy();
            return;
        }
        m_root.Name = $"{(_matchState == MatchStateID.Icon ? "ICON: " : "")}{definition.EnglishName} [{m_guidString}]";
        if (_matchState is MatchStateID.Icon or MatchStateID.DrawOnly)
            return;
        InitLocalDataFromDefinition_Universal();
        if (Game.CurrentLevel is null || !TryTakePlace())
            return;
        AddToCategoryLists();
        InitLocalDataFromDefinition_InLevelOnly();
        RefreshShrinkScaleFromTapOrHarvest();
        StartRoutine(SatisfyGoalsInPlay());
        GameTaskHandler.TryTriggerAction(GameActionTypeID.Have, definition);
        if (definition is { Draggable: true, RequiresCellPlacement: false })
            m_dragMomentum = Object.GetOrAdd<Component_DragMomentum>();
        definition.Event_CreatedFunction?.Invoke(this);
        if (_matchState != MatchStateID.Keyhole)
            RunCreationHooks();
        if (definition.IsFog)
        {
            UpdateZ(force: true);
            Enabled = false;
        }
        if (!IsAMonster)
            TriggerObjSpawnEvent();
        isOriginalObjectInitialized |= !IsTemporary;
        SetUpLeafActivity(definition);
    }

    // False when the item had to go into a loot orb.
    private bool TryTakePlace()
    {
        if (!RequiresCellPlacement)
        {
            if (!MakeImmuneToDeathOnCreation && (!LoadedFromSave || WasDeadWhenSaved))
                TryAddDeathComponents();
            return true;
        }
        if (m_metaCell is not null || _matchState == MatchStateID.BeingCarried || Game.CurrentLevel is { LoadComplete: true })
            return true;
        var block = Board.Instance!.GetMetaCell_CenteredOn(X, Y, this);
        if (block is null)
        {
            GuiManager.ErrorMessage($"Could not get meta cell for: {this}. Board is too full. Putting it into a loot orb intead.");
        }
        else
        {
            SetRootPosition(block.X, block.Y);
            // What was saved lay on open land. Under fog it would be lost with the next save, or cost what waits there.
            if (!block.Occupied && !(LoadedFromSave && block.HasAnyFog()))
            {
                OccupyMetaCell(block);
                return true;
            }
        }
        LootOrb.CreateFromInstance(this);
        DestroySilently();
        return false;
    }

    /// <summary>What comes from the definition wherever the item is.</summary>
    public void InitLocalDataFromDefinition_Universal()
    {
        if (Definition is not { } definition)
            return;
        if (definition.SpawnsObjects)
        {
            m_spawnComponent = Object.GetOrAdd<Component_Spawner>();
            m_spawnComponent.Init(this);
        }
        if (LoadedFromSave)
            return;
        if (definition.SpawnDefinition is { HasInfiniteSpawns: false } spawns)
            m_spawnChargesLeft = spawns.SpawnCycleCharges;
        BeginLifeAs(definition);
    }

    private void BeginLifeAs(MatchObjectDefinition definition)
    {
        Taps.Begin(definition);
        Harvests.Begin(definition);
        Lifetime.Begin(definition);
        HitPoints.Left = definition.StartingHP;
    }

    public void InitLocalDataFromDefinition_InLevelOnly()
    {
        if (Definition is not { } definition)
            return;
        if (definition.HasCategory(CategoryID.MonsterHouse))
            m_homeComponent = Object.Get<Component_MonsterHome>();
        if (definition.Shoots)
        {
            m_projectileLauncher = Object.GetBelow<Component_ProjectileLauncher>(includeInactive: true);
            if (m_projectileLauncher is not null)
                m_projectileLauncher.Init(this);
            else
                GuiManager.ErrorMessage(
                    $"{m_root.Name} has projectile data but no Component_ProjectileLauncher, which belongs on a child of its own where shots begin."
                );
        }
        if (definition.TapBehavior is { Has_AutoTap: true } taps)
            Taps.BeginAutoTap(taps.AutoTap_Seconds);
        m_tapVisualizer.OrNone()?.TapAmountChanged();
    }

    /// <summary>Adds an effect that stays with the item.</summary>
    public void AttachParticles(SceneObject? particlesTemplate, float particleZPush)
    {
        if (particlesTemplate.Exists())
            particlesTemplate.Copy(new Vector3(Object.Position.X, Object.Position.Y, GetProperZDepth() + particleZPush)).SetParent(m_root);
    }

    /// <summary>The mark of something to gather with taps shows as long as there are any.</summary>
    public void CheckHarvest() => tap_Harvest.OrNone()?.SetActive(m_tapsLeft > 0);

    /// <summary>A loot orb that lies off the board comes back to it.</summary>
    public void CorrectionOrbLootPos()
    {
        if (IsLoot && m_guid > 0 && Board.Instance is { } board && !board.InWideBounds_WorldSpace(Position3D))
            SetRootPosition(board.m_boundsWideForOffGridObjects.Center with { Z = Z });
    }
}
