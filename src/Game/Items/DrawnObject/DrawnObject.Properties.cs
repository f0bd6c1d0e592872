namespace Zuvivi.Items;

// The item's derived properties.
public partial class DrawnObject
{
    private const float Tiny = 1e-10f;
    private const float SameTurn = 0.999999f;

    private float m_dynamicStrength;
    private int m_numZuviviAttackers;
    private bool m_hasDynamicSellValue;
    private int m_dynamicSellValue;

    public Monster? AsMonster => this as Monster;

    public bool IsABeing => this is Being;

    public bool IsAMonster => this is Monster;

    public bool IsAnEnemy => this is Enemy;

    /// <summary>It has no cell, and may stand in front of items: a creature, or the parcel of one that only a newer game knows.</summary>
    public bool IsCreatureOrItsParcel => IsAMonster || unknownRecord is { m_exists_monsterData: true };

    public static Level? CurrentLevel => Game.CurrentLevel;

    [Names(ContentKind.Item)]
    public string GetTemplateName => TemplateName.Length > 0 ? TemplateName : OriginalDefinition?.TemplateName ?? "";

    public bool IsLoot => m_loot.Exists();

    public bool Dead => DeathComponent.Exists();

    public bool ShowDead => Dead || FillDeathColor.Exists();

    public bool InFog => m_metaCell?.Anchor is { Fogged: true };

    public bool HasZuviviAttackers => m_numZuviviAttackers > 0;

    public bool Highlighted => marks?.HasFrame == true;

    public bool RequiresCellPlacement => OriginalDefinition?.RequiresCellPlacement ?? _requiresCellPlacement;

    /// <summary>Coins for selling it; nothing in ordinary levels.</summary>
    public int SellValue =>
        !Game.InAHomeArea && !Game.InAnEventArea ? 0
        : m_hasDynamicSellValue ? m_dynamicSellValue
        : Definition?.GetSellValue(Game.InAnEventArea) ?? 0;

    public float Strength
    {
        get => Definition is { UsesDynamicStrength: true } ? m_dynamicStrength : Definition?.Strength ?? 0;
        set
        {
            if (Definition is { UsesDynamicStrength: true })
                m_dynamicStrength = value;
            else
                GuiManager.ErrorMessage("Trying to set dynamic Strength value on an object that doesn't use dynamic strength: " + this);
        }
    }

    public LootBundle? m_customLootBundle { get; private set; }

    /// <summary>The loot that this one item carries, beside what its kind gives.</summary>
    public LootBundle CustomLootBundle
    {
        get => m_customLootBundle ??= new LootBundle();
        set => m_customLootBundle = value;
    }

    public bool HasCustomLoot => m_customLootBundle is { HasLoot: true };

    public Component_MonsterHome? Home
    {
        get
        {
            if (!m_homeComponent.Exists())
                GuiManager.ErrorMessage(
                    "Calling the Home property on DrawnObject on an object that has it set to null. This should never be possible."
                );
            return m_homeComponent.OrNone();
        }
    }

    /// <summary>Nothing moves, turns or scales it from how it was made.</summary>
    public bool AtOriginalLocalTransform
    {
        get
        {
            if (m_localPositionAnimTarget.OrNone() is not { } part)
            {
                GuiManager.ErrorMessage(
                    Object.Name
                        + " was supposed to have a valid m_localPositionAnimTarget as all DrawnObjects do, but it didn't have one."
                        + " Maybe this object was re-parented improperly."
                );
                return true;
            }
            return Vector3.DistanceSquared(part.LocalPosition, m_originalPosition) < Tiny
                && Quaternion.Dot(Object.LocalRotation, m_originalRotation) > SameTurn
                && Vector3.DistanceSquared(Object.LocalScale, m_restingScale) < Tiny;
        }
    }

    public bool Verify()
    {
        if (this.Exists() && Object.Exists())
            return true;
        Session.Log.Warning("A destroyed item was accessed through Verify.");
        return false;
    }

    public bool OnAnyDeadCell() => m_metaCell?.HasAnyDeadCells() ?? false;

    public void NeighborCellJustRevived(Cell cell) => Definition?.Event_AdjacentTileRestored?.Invoke(this);

    public virtual string GetDescriptionForInfoBar() => Definition?.DescriptionShort_Base ?? "";

    public void SetDynamicSellValue(int coins) => (m_hasDynamicSellValue, m_dynamicSellValue) = (true, coins);

    public void Attackers_ZuviviStartedAttacking() => m_numZuviviAttackers++;

    public void Attackers_ZuviviFinishedAttacking() => m_numZuviviAttackers--;

    public bool HasSameMetaCellSizeAs(DrawnObject other) => Definition is { } own && other.Definition is { } its && own.IsSameSize(its);

    /// <summary>Items sort in the order of the collection book.</summary>
    public virtual int CompareTo(object? other)
    {
        if (other is null)
            return 1;
        if (other is not DrawnObject item)
        {
            GuiManager.ErrorMessage(
                "Trying to use IComparable to compare DrawnObjects, but passed in a non-DrawnObject to compare: " + other
            );
            return 1;
        }
        return Definition is { } own && item.Definition is { } its ? own.CollectionBookSortOrder.CompareTo(its.CollectionBookSortOrder) : 0;
    }

    public override string ToString() => $"{Definition?.TemplateName ?? TemplateName} [{m_guidString}]";
}
