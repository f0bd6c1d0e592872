namespace Zuvivi.Worlds;

/// <summary>The game's spare board cells and life particles. They outlive scenes and all come back when one ends.</summary>
public sealed class UPoolCache
{
    private readonly SceneObject rootContainer = new("PoolCache") { StaysOnSceneChange = true };
    private CacheObjList<Cell>? cells;
    private CacheObjList<DrawnObject>? lifeParticles;

    public UPoolCache() => rootContainer.Add<Component_SurvivesBetweenScenes>();

    /// <summary>Where spare objects wait: far out of sight.</summary>
    public static Vector3 UnLookPosition => new(0, -1000, 0);

    public static UPoolCache Instance => Session.Of<UPoolCache>();

    public Cell? PopCell(string templateName) => (cells ??= new(rootContainer, 2, 500)).PopGo(templateName);

    public DrawnObject? PopLifeParticle(string templateName) =>
        (lifeParticles ??= new(rootContainer, 1, 20, "Life_Particles")).PopGo(templateName);

    /// <summary>Takes a life particle back, or destroys it when it was never one of the pool's.</summary>
    public void PushLifeParticle(DrawnObject item)
    {
        if (lifeParticles is null || item.Definition is not { } definition || !lifeParticles.Recycle(definition.TemplateName, item))
            item.m_root.OrNone()?.Destroy();
    }

    public void SceneChangeCleanup()
    {
        cells?.RecycleAll();
        lifeParticles?.RecycleAll();
    }
}
