namespace Zuvivi.Items;

// All items are destroyed through one path, so that no reference to them remains.
public partial class DrawnObject
{
    private bool m_destroyedProperly;
    private bool m_destroyedImmediately;
    private bool m_onDestroyedCalled;
    private bool didDestroyComponent;

    public virtual void DestroyDrawnObject(DeathReasonID reason)
    {
        if (_matchState == MatchStateID.Death && m_destroyedProperly)
            return;
        m_deathReason = reason;
        My.Newborn.Remove(this);
        if (!m_initialized)
            m_destroyedImmediately = true;
        else if (!m_destroyedImmediately)
            My.OnObjectDestroy?.Invoke(this);
        ReduceZuviviPower();
        SetMatchState(MatchStateID.Death);
        if (reason == DeathReasonID.SlaveMatched)
            ChainMatchInfo.PingFromDyingMatchSlaveInput(this);
        if (!IsIcon)
            Definition?.Event_DestroyedFunction?.Invoke(this, reason);
        DropTarget.Forget(this);
        marks?.StopPointing();
        CleanUpProjectiles();
        if (m_metaCell is { } block)
        {
            if (m_targetMetaCell == block)
                m_targetMetaCell = null;
            block.Vacate(this);
            m_metaCell = null;
        }
        ClearMatchPartners();
        MarkedEquals.Clear(Definition);
        marks?.HideFrame();
        DetachProgressBar();
        RemoveFromCategoryLists();
        // In a loot orb it keeps its guid, and with it the reduced price.
        if (Definition?.TapBehavior is { HasOnTapGemCost: true } && reason is not (DeathReasonID.PurposeFulfilled or DeathReasonID.LootOrbExchange or DeathReasonID.None))
            Preferences.Delete(ReducedPriceKey);
        if (Object.Exists())
            Tween.StopTweensOn(this);
        m_destroyedProperly = true;
        if (!m_onDestroyedCalled)
        {
            if (HasCategory(CategoryID.LifeParticles))
                UPoolCache.Instance.PushLifeParticle(this);
            else
                m_root.OrNone()?.Destroy();
        }
        leafConstructible.OrNone()?.Detach();
        leafSellTip.OrNone()?.Detach();
        leafSellTip = null;
    }

    /// <summary>Destroys the item with the reason it has already.</summary>
    public void DestroyDrawnObject() => DestroyDrawnObject(m_deathReason);

    /// <summary>Destroys it without notifying the item listeners.</summary>
    public void DestroyDrawnObject_Immediate() => DestroyDrawnObject_Immediate(m_deathReason);

    public void DestroyDrawnObject_Immediate(DeathReasonID reason)
    {
        m_destroyedImmediately = true;
        DestroyDrawnObject(reason);
    }

    public void CleanUpProjectiles() => m_projectileLauncher.OrNone()?.StopShooting();

    protected override void OnDestroyed()
    {
        if (Definition is null || !Enabled || didDestroyComponent)
            return;
        m_onDestroyedCalled = true;
        if (Game.IsChangingScenes || Game.IsShuttingDown)
            return;
        if (m_destroyedProperly && DrawnObjectLists[Definition]?.Contains(this) == true)
        {
            Session.Log.Warning("PROBLEM: DrawnObject has been destroyed properly, but is still in its category lists."
                + $" Did we somehow skip calling DestroyDrawnObject()? {GetTemplateName} {m_guidString}");
            RemoveFromCategoryLists();
        }
        else if (!m_destroyedProperly && !IsIcon)
        {
            Session.Log.Warning($"DrawnObject has been destroyed, but somehow DestroyDrawnObject() was never called on it: {GetTemplateName} {m_guidString}");
        }
    }
}
