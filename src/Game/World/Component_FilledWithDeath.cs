namespace Zuvivi.Worlds;

/// <summary>Makes a cell or an item dead until it has been healed.</summary>
public sealed partial class Component_FilledWithDeath : Component
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public readonly UberDictionary<int, DeadLevel> DeadLevels = new("DeadLevels");
        public readonly List<DeadLevel> LowToHighDeadLevels = [];
    }

    public static UberDictionary<int, DeadLevel> DeadLevels => My.DeadLevels;

    public static List<DeadLevel> LowToHighDeadLevels => My.LowToHighDeadLevels;

    public event Action? Event_OnRevived;

    public bool Destroyed;
    public float m_revivalPointsMultiplier = 1;

    [Pending] public static void AddDeadLevel(int deadLevelValue, int deadHP, float deadSaturation, float deadBrightness, int revivalScore) { }
    [Pending] public void InitDeadLevel(int level, SceneObject root, bool giveRevivalScore) { }
    [Pending] public void InitDeadLevel(int level, SceneObject root, float startingHP, float maxHP, int revivalPoints, float revivalPointsMult) { }
    [Pending] public void InitFromSave(SaveData_DeathComponent record, SceneObject root) { }
    [Pending] public void SetOriginalDeadLevelValue(int originalVal) { }
    [Pending] public void HitByLifeParticle(float strength, int particleItemLevel) { }
    [Pending] public void HitByInfiniteHeal() { }
    [Pending] public void InstantHeal(float pointsMultiplier) { }
    [Pending] public void TryShowMeter() { }
    [Pending] public void TryShowMeterFromPlayerTouch() { }
    [Pending] public void StartMeterTimeout(float seconds) { }
    [Pending] public void TryDestroyMeter() { }
    [Pending] public void RemoveAllDeathComponents() => Event_OnRevived?.Invoke();
    [Pending] public void UpdateRendererSetAndAlignVisuals() { }
    [Pending] public bool NeedsMoreHealing => false;
    [Pending] public bool IsImmune => false;
    [Pending] public DeadLevel? DeadLevel => null;
    [Pending] public float HP_Target => 0;
    [Pending] public bool isShowingInfoPopup => false;
    [Pending] public bool DeadEnoughToSave() => false;
    [Pending] public SaveData_DeathComponent GetSaveDataObject() => new();
    [Pending] public void Flash() { }
    [Pending] public void OnRecycle() { }
    [Pending] public static void SetSpriteDeath(SpriteRenderer renderer, int level) { }
    [Pending] public void RemoveDeathSpriteRenderer(SpriteRenderer renderer) { }
    [Pending] public void SetEnabledIfCellFogged() { }
}
