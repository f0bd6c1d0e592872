namespace Zuvivi.Vosk.Pool;

/// <summary>Pools of objects by template or name. It remembers which pool each handed-out object belongs to.</summary>
public sealed class PoolManager : Singleton<PoolManager>
{
    private readonly Dictionary<string, ObjectPool> mObjectPoolsByName_ = [];
    private readonly Dictionary<SceneObject, ObjectPool> mObjectPoolsByTemplate_ = [];
    private readonly Dictionary<SceneObject, ObjectPool> mUsedPoolObjectDic_ = [];

    /// <summary>An active copy of the template; null when it has no pool and may not get one.</summary>
    public SceneObject? GetPoolObject(SceneObject template, bool registerPool = true)
    {
        if (PoolOf(mObjectPoolsByTemplate_, template, registerPool) is not { } pool)
            return null;
        var found = pool.GetPoolObject() ?? template.Copy();
        found.SetActive(true);
        mUsedPoolObjectDic_[found] = pool;
        return found;
    }

    /// <summary>A spare object of that name, or a new one from the function. The caller activates it.</summary>
    public SceneObject? GetPoolObject(string poolName, bool registerPool = true, Func<SceneObject>? creatObjFunc = null)
    {
        if (
            PoolOf(mObjectPoolsByName_, poolName, registerPool) is not { } pool
            || (pool.GetPoolObject() ?? creatObjFunc?.Invoke()) is not { } found
        )
            return null;
        mUsedPoolObjectDic_[found] = pool;
        return found;
    }

    public void StoreObject(SceneObject obj, bool destoryWhenNotPoolObj = true)
    {
        if (mUsedPoolObjectDic_.Remove(obj, out var pool))
        {
            obj.SetParent(Object);
            obj.SetActive(false);
            pool.StorePoolObject(obj);
        }
        else if (destoryWhenNotPoolObj)
        {
            obj.Destroy();
        }
    }

    private static ObjectPool? PoolOf<TKey>(Dictionary<TKey, ObjectPool> pools, TKey key, bool register)
        where TKey : notnull
    {
        if (!pools.TryGetValue(key, out var pool) && register)
            pools.Add(key, pool = new ObjectPool());
        return pool;
    }
}

/// <summary>Spare objects, the latest first.</summary>
public sealed class ObjectPool
{
    private readonly Stack<SceneObject> mObjPool_ = new();

    public SceneObject? GetPoolObject() => mObjPool_.TryPop(out var found) ? found : null;

    public void StorePoolObject(SceneObject obj) => mObjPool_.Push(obj);
}
