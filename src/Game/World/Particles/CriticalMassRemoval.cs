namespace Zuvivi.Worlds;

/// <summary>Removes a costly effect while too many of its kind exist. Destroyed ones free their slot.</summary>
public sealed class CriticalMassRemoval : Component
{
    private const int MostMisc = 25;
    private const int MostOfChests = 35;
    private const int MostFloatingOrbs = 25;

    private bool isCounted;

    /// <summary>The component that is removed above the limit.</summary>
    [Authored(Optional = true)]
    public Component_BaseAnimTween? m_componentToRemoveForOptimization { get; set; }

    [Authored(Optional = true)]
    public SceneObject? m_objectToRemoveForOptimization { get; set; }

    [Authored]
    public MassRemovalTypeID m_removalType { get; set; }

    private bool IsOrb => m_removalType == MassRemovalTypeID.OrbFloatingAnim;

    private static int[] Living => Session.Of<State>().Living;

    public static void SceneChangeCleanup() => Array.Clear(Living);

    protected override void OnStarted()
    {
        if (m_removalType == MassRemovalTypeID.UNSET)
        {
            GuiManager.ErrorMessage($"Found a CriticalMassRemoval component on {Object.Name} without having a removal type set on it.");
            return;
        }
        if (IsOrb ? !m_componentToRemoveForOptimization.Exists() : !m_objectToRemoveForOptimization.Exists())
        {
            Destroy();
            return;
        }
        int most = m_removalType switch
        {
            MassRemovalTypeID.MiscParticles => MostMisc,
            MassRemovalTypeID.ChestParticles => MostOfChests,
            _ => MostFloatingOrbs,
        };
        // One more than the limit is registered: it marks that the limit is exceeded.
        if (Living[(int)m_removalType] <= most)
        {
            Living[(int)m_removalType]++;
            isCounted = true;
        }
        else if (IsOrb)
        {
            m_componentToRemoveForOptimization!.Destroy();
        }
        else
        {
            m_objectToRemoveForOptimization!.Destroy();
        }
    }

    protected override void OnDestroyed()
    {
        if (isCounted && Living[(int)m_removalType] > 0)
            Living[(int)m_removalType]--;
    }

    private sealed class State
    {
        public readonly int[] Living = new int[4];
    }
}
