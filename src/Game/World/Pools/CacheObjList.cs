namespace Zuvivi.Worlds;

/// <summary>A pool of template instances by template name. Idle ones are parked far below the board.</summary>
public sealed class CacheObjList<T>
    where T : Component, IPoolCacheObject
{
    private readonly SceneObject? parent;
    private readonly Dictionary<string, List<CacheObject>> nameDict = [];
    private readonly int buildInterNum;
    private readonly int buildMaxNum;

    /// <param name="buildNum">How many are made at once.</param>
    /// <param name="maxNum">The most instances that are pooled per template.</param>
    public CacheObjList(SceneObject container, int buildNum = 2, int maxNum = 50, string? rootName = null)
    {
        buildInterNum = Math.Max(1, buildNum);
        buildMaxNum = Math.Max(buildInterNum, maxNum);
        parent = new SceneObject((rootName ?? typeof(T).Name) + "_root", container);
    }

    /// <summary>Hands out a spare copy, or makes one. The caller places it.</summary>
    public T? PopGo(string templateName)
    {
        if (!nameDict.TryGetValue(templateName, out var entries))
            nameDict.Add(templateName, entries = []);
        // A full pool makes unpooled instances, even when some of its own are free: they are destroyed with their scene.
        if (entries.Count >= buildMaxNum)
            return new CacheObject(templateName).Component;

        var entry = entries.Find(IsFree);
        if (entry is null)
        {
            Build(templateName, entries);
            entry = entries.Find(IsFree);
        }
        if (entry is null)
            return null;
        entry.Component!.OnCacheReuse();
        entry.IsUsed = true;
        return entry.Component;
    }

    /// <summary>Takes a copy back; false when it isn't one of this list's.</summary>
    public bool Recycle(string templateName, T component)
    {
        var entry = nameDict.GetValueOrDefault(templateName)?.Find(entry => ReferenceEquals(entry.Component, component));
        if (entry is not null)
            Recycle(entry);
        return entry is not null;
    }

    public void RecycleAll()
    {
        foreach (var entries in nameDict.Values)
        foreach (var entry in entries)
            Recycle(entry);
    }

    /// <summary>How many copies of a template there are, free and in use.</summary>
    public int GetTemplateCount(string templateName) => nameDict.GetValueOrDefault(templateName)?.Count ?? 0;

    public int GetCacheCount(string templateName) => nameDict[templateName].Count(IsFree);

    private static bool IsFree(CacheObject entry) => !entry.IsUsed && entry.Component.Exists();

    private void Build(string templateName, List<CacheObject> entries)
    {
        for (int i = 0; i < buildInterNum; i++)
        {
            var entry = new CacheObject(templateName);
            entries.Add(entry);
            entry.Component?.OnCacheInit();
            Park(entry);
        }
    }

    private void Recycle(CacheObject entry)
    {
        if (!entry.IsUsed || !entry.Component.Exists())
            return;
        entry.Component.OnCacheRecycle();
        Park(entry);
        entry.IsUsed = false;
    }

    private void Park(CacheObject entry)
    {
        if (!entry.Root.Exists())
            return;
        entry.Root.SetParent(parent);
        entry.Root.Position = UPoolCache.UnLookPosition;
    }

    private sealed class CacheObject
    {
        public CacheObject(string templateName)
        {
            Root = Globals.CreateFromTemplate(templateName);
            Component = Root?.GetBelow<T>(includeInactive: true);
        }

        public SceneObject? Root { get; }

        public T? Component { get; }

        public bool IsUsed { get; set; }
    }
}
