/*
 * Answers questions about an item from its fields, mostly without changing them. Presence is read
 * from whether a component exists or a count is above zero, and position from the root, which the
 * movement methods write. Several sizes, offsets and flags are constants here, so a zero or false
 * from them says nothing about the particular item.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>
    /// Null when the item is of another class; IsABeing asks the same without giving the cast
    /// result.
    /// </summary>
    public Being? AsBeing => this as Being;

    public Monster? AsMonster => this as Monster;

    public Enemy? AsEnemy => this as Enemy;

    public bool IsABeing => this is Being;

    public bool IsAMonster => this is Monster;

    public bool IsAnEnemy => this is Enemy;

    public MatchStateID MatchState => _matchState;

    public MatchStateID State => _matchState;

    public SceneObject Root => m_root;

    public SceneObject? LocalPositionAnimTarget => m_localPositionAnimTarget;

    public Component_BaseAnimTween? BaseAnimComponent => m_baseAnimComponent;

    /// <summary>
    /// Hands out the list itself, so what a caller adds or removes changes the item's own partners.
    /// Null is possible.
    /// </summary>
    public List<DrawnObject>? MatchPartners { get => m_matchPartners; set => m_matchPartners = value; }

    public int HarvestChargesLeft => m_harvestChargesLeft;

    public bool Selected => m_selected;

    public bool IsLoot => m_loot is not null;

    public bool Dead => DeathComponent.Exists();

    /// <summary>
    /// Also true for an item that only has the death colour, so it can be true while Dead is false.
    /// </summary>
    public bool ShowDead => Dead || FillDeathColor.Exists();

    public bool HasUsers => m_users.Count > 0;

    public bool HasHarvester => m_harvesters.Count > 0;

    public bool HasZuviviAttackers => m_numZuviviAttackers > 0;

    public bool Highlighted => m_highlight.Exists();

    public bool HasProgressMeter => m_meter.Exists();

    public bool HasLabel => ObjectLabel.Exists();

    /// <summary>
    /// The leader is the item whose match target is itself; an item without a target is not one.
    /// </summary>
    public bool IsMatchLeader => m_matchTarget == this;

    /// <summary>
    /// Counts from the basic three: an overflow of 2 with 1 left over gives 2 - 1 + 3 = 4 items
    /// used.
    /// </summary>
    public int NumItemsUsedInMatch => m_matchInputOverflowPast3 - m_matchObjectRemainders + 3;

    /// <summary>
    /// The definition decides if there is one, even when it says false; the item's own flag counts
    /// only without a definition.
    /// </summary>
    public bool RequiresCellPlacement => OriginalDefinition?.RequiresCellPlacement ?? _requiresCellPlacement;

    /// <summary>
    /// Gives 0 once the root is gone, as do Y and Z, so callers cannot tell a missing root from one
    /// at the origin. Position2D and Position3D are built from these and share that result.
    /// </summary>
    public float X => m_root.OrNone()?.Position.X ?? 0;

    public float Y => m_root.OrNone()?.Position.Y ?? 0;

    public float Z => m_root.OrNone()?.Position.Z ?? 0;

    public Vector2 Position2D => new(X, Y);

    public Vector3 Position3D => new(X, Y, Z);

    [Pending] public static Level? CurrentLevel => Game.CurrentLevel;
    [Pending] public string GetTemplateName => OriginalDefinition?.TemplateName ?? TemplateName;
    [Pending] public Renderer? Renderer => m_renderer;
    [Pending] public static bool ExChangeTooFull => false;
    [Pending] public bool IsCanExChange => false;
    [Pending] public bool HasTapsAvailable => m_tapsLeft > 0;
    [Pending] public int SellValue => 0;
    [Pending] public bool OnTapRequiresPayment => false;
    [Pending] public bool WasUnlockedWithGems => false;
    /// <summary>
    /// Comes from Definition, not OriginalDefinition, and is 0 without one.
    /// </summary>
    [Pending] public float Strength { get => Definition?.Strength ?? 0; set { } }
    [Pending] public bool InFog => false;
    /// <summary>
    /// The first read creates an empty bundle and stores it, so later reads return the same one and
    /// what is added to it stays. HasCustomLoot does not look at it.
    /// </summary>
    [Pending] public LootBundle CustomLootBundle { get => m_customLootBundle ??= new LootBundle(); set => m_customLootBundle = value; }
    [Pending] public bool HasCustomLoot => false;
    [Pending] public bool AtOriginalLocalTransform => true;
    [Pending] public Component_MonsterHome? Home => m_homeComponent;
    [Pending] public float DrawnX => X;
    [Pending] public float DrawnY => Y;
    [Pending] public Vector2 DrawnObjectPosition2D => Position2D;
    [Pending] public Vector3 DrawnObjectPosition => Position3D;
    /// <summary>
    /// Equal to Position3D, as is DrawnCenter, because no height is added.
    /// </summary>
    [Pending] public Vector3 PositionTopCenter => Position3D;
    [Pending] public Vector3 DrawnPivotOffsetFromCenter => default;
    [Pending] public Vector3 DrawnCenter => Position3D;
    [Pending] public float Width => 0;
    [Pending] public float Height => 0;
    [Pending] public float HalfWidth => 0;
    [Pending] public float HalfHeight => 0;
    [Pending] public void SetMatchState(MatchStateID state) { }
    [Pending] public void DetachProgressBar() { }
    [Pending] public Component_ProgressMeter? GetProgressBar() => null;
    /// <summary>
    /// Both the component and its scene object must still exist. Exists is called on the item
    /// itself, so ask this before using an item that was held for a while.
    /// </summary>
    [Pending] public bool Verify() => this.Exists() && Object.Exists();
    [Pending] public bool OnAnyDeadCell() => false;
    [Pending] public void NeighborCellJustRevived(Cell cell) { }
    [Pending] public void SetDynamicSellValue(int coins) { }
    [Pending] public void SetSortLayer(string layer) { }
    [Pending] public void SetDefaultSortLayer() { }
    [Pending] public void Attackers_ZuviviStartedAttacking() { }
    [Pending] public void Attackers_ZuviviFinishedAttacking() { }
    [Pending] public void SetLabel(string text) { }
    [Pending] public void ClearLabel() { }
    [Pending] public bool HasSameMetaCellSizeAs(DrawnObject other) => false;
    [Pending] public static DrawnObject? GetClosest(List<DrawnObject> items, DrawnObject near) => null;
    [Pending] public static void LogAdhoc(string message) { }
}
