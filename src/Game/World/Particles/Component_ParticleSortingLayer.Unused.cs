namespace Zuvivi.Worlds;

/// <summary>Puts an effect on a sorting layer.</summary>
public sealed class Component_ParticleSortingLayer : Component
{
    [Authored]
    public string m_sortingLayerName { get; set; } = "Default";

    [Authored]
    public int m_orderInLayer { get; set; }

    protected override void OnStarted()
    {
        var all = Object.GetAllBelow<ParticleSystem>(includeInactive: true);
        if (all.Count == 0)
            GuiManager.ErrorMessage($"There is a Component_ParticleSortingLayer on {this} but no particle systems were found as children.");
        foreach (var particles in all)
            (particles.SortingLayer, particles.OrderInLayer) = (m_sortingLayerName, m_orderInLayer);
    }
}
