namespace Zuvivi.Creatures;

/// <summary>A nest shows the eggs that are left in it.</summary>
public sealed class Component_Nest : Component
{
    [Authored]
    public SceneObject[] m_eggSceneObjectRenderers = [];

    /// <summary>The rim that is drawn over the eggs.</summary>
    [Authored]
    public SpriteRenderer front = null!;

    /// <summary>Replaces the whole picture in a nest's template by its layers.</summary>
    public void SplitIntoLayers(SpriteRenderer whole, string picture)
    {
        whole.Sprite = Layer("_Back");
        front.Sprite = Layer("_Front");
        foreach (var egg in m_eggSceneObjectRenderers)
            egg.Get<SpriteRenderer>()!.Sprite = Layer("_Egg");

        Sprite? Layer(string ending) =>
            Resources.Load<Sprite>(Resources.Has<Sprite>(picture + ending) ? picture + ending : "Nest" + ending);
    }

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
