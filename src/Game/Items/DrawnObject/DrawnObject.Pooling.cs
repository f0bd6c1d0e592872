/*
 * Readies an item for being stored and used again instead of created anew. OnCacheInit notes the
 * scale of each part once, OnCacheRecycle clears the state of the past life and stops its
 * particles, and OnCacheReuse restores the scales, initializes the item and plays the particles
 * again.
 */
namespace Zuvivi.Items;

// Life particles are created and destroyed by the dozen, so they are pooled.
public partial class DrawnObject
{
    private Dictionary<SceneObject, Vector3>? m_defaultScaleDict;
    public bool IsUseCahce;

    public virtual void OnCacheInit()
    {
        // Noted only the first time, so scales changed by later motions don't become the defaults.
        if (m_defaultScaleDict is not null)
            return;
        m_defaultScaleDict = [];
        Note(Object);

        void Note(SceneObject at)
        {
            m_defaultScaleDict[at] = at.LocalScale;
            foreach (var child in at.Children)
                Note(child);
        }
    }

    public virtual void OnCacheRecycle()
    {
        m_initialized = LoadedFromSave = false;
        m_destroyedProperly = m_destroyedImmediately = false;
        m_deathReason = DeathReasonID.None;
        _matchState = MatchStateID.Idle;
        chain = null;
        m_didFirstIdleUpdate = m_zuviviPowerTalliedThisLoad = false;
        Object.Get<Component_LifeParticle>()?.OnCacheRecycle();
        foreach (var particles in m_root.GetAllBelow<ParticleSystem>(includeInactive: true))
            particles.Stop();
        if (m_deathTimer is not null)
        {
            // Tweens stop before the scales are restored, or a running one could overwrite them.
            Tweener.Stop(m_root);
            RecycleDefaultScale();
        }
    }

    public virtual void OnCacheReuse()
    {
        if (IsUseCahce || Definition is null)
            return;
        // Scales come back before MainInitialization, so it starts from the default sizes.
        RecycleDefaultScale();
        Enabled = true;
        MainInitialization();
        Object.Get<Component_LifeParticle>()?.OnCacheReuse();
        foreach (var particles in m_root.GetAllBelow<ParticleSystem>(includeInactive: true))
            particles.Play();
    }

    public void RecycleDefaultScale()
    {
        m_root.LocalScale = Vector3.One;
        m_root.SetActive(true);
        foreach (var (part, scale) in m_defaultScaleDict ?? [])
            if (part.Exists())
                part.LocalScale = scale;
    }
}
