namespace Zuvivi.Creatures;

/// <summary>A nest shows the eggs that are left in it.</summary>
public sealed class Component_Nest : Component
{
    [Authored] public SceneObject[] m_eggSceneObjectRenderers = [];

    public void Tapped(int eggsLeftInNest)
    {
        for (int i = 0; i < m_eggSceneObjectRenderers.Length; i++)
            m_eggSceneObjectRenderers[i].TrySetActive(i < eggsLeftInNest);
    }

    protected override void OnStarted()
    {
        if (Get<DrawnObject>() is { HasTapsAvailable: true } nest)
            Tapped(nest.Definition is { InfiniteTaps: true } ? int.MaxValue : nest.m_tapsLeft);
    }
}
