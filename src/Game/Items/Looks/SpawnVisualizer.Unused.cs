/*
 * Mirrors the spawn charges left on the parent item in the sprites below this object. OnStarted
 * gathers both and gives up on a setup that can't be counted, then OnFrame polls the charges and
 * switches the sprites. Both give up through Remove, which destroys the whole object and not just
 * this component.
 */
namespace Zuvivi.Items;

/// <summary>Shows how often an item can still make something: a sprite for each time.</summary>
public class SpawnVisualizer : Component
{
    private List<SpriteRenderer> m_visualizers = [];
    private DrawnObject? m_drawnObject;

    protected override void OnStarted()
    {
        m_drawnObject = Object.Parent?.Get<DrawnObject>();
        m_visualizers = Object.GetAllBelow<SpriteRenderer>(includeInactive: true);
        if (m_drawnObject is null)
            Remove("SpawnVisualizer was not a direct child of a DrawnObject. It needs to be. Suiciding now.");
        else if (m_visualizers.Count == 0)
            Remove("SpawnVisualizer could not find any sprite renderers childed to it.");
        else if (!Game.InLevelOrHome)
            Remove("");
        else if (m_drawnObject.Definition?.SpawnDefinition is not { } spawns)
            Remove("SpawnVisualizer was on an object that had no spawn component / definition: " + m_drawnObject);
        else if (spawns.HasInfiniteSpawns)
            Remove("SpawnVisualizer was on an object that has infinite spawns: " + m_drawnObject);
    }

    protected override void OnFrame()
    {
        if (m_drawnObject.OrNone() is not { } owner || !owner.m_spawnComponent.Exists() || owner.m_spawnChargesLeft == 0)
        {
            Remove("");
            return;
        }
        if (owner.m_spawnChargesLeft >= m_visualizers.Count)
            return;
        // With 3 sprites and 2 charges, indices 0 and 1 are on and 2 is off.
        for (int i = 0; i < m_visualizers.Count; i++)
            m_visualizers[i].SetActive(i < owner.m_spawnChargesLeft);
    }

    private void Remove(string message)
    {
        // An empty message marks an ordinary end, such as the last charge being spent, and logs
        // nothing.
        if (message.Length > 0)
            GuiManager.ErrorMessage(message);
        Enabled = false;
        Object.Destroy();
    }
}
