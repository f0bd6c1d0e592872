using System.Collections;

namespace Zuvivi.Content;

/// <summary>Makes panels, rows and cards from their templates, and keeps those given back for the next user.</summary>
public sealed class UIPoolManager : Singleton<UIPoolManager>
{
    private readonly Dictionary<string, Queue<SceneObject>> gOPoollDict = new(StringComparer.Ordinal);

    public SceneObject? Spawn(string pathKey, SceneObject? parent, bool active = true) =>
        Spawn(pathKey, parent, Vector3.Zero, Quaternion.Identity, Vector3.One, null, active);

    /// <summary>A kept instance, or a new one.</summary>
    /// <param name="cb">Gets the instance before it is activated.</param>
    /// <returns>Null when there is no such template, which is reported.</returns>
    public SceneObject? Spawn(
        string pathKey,
        SceneObject? parent,
        Vector3 localPos,
        Quaternion localRotation,
        Vector3 localScale,
        Action<SceneObject>? cb = null,
        bool active = true
    )
    {
        if (TakeKept(pathKey) is not { } kept)
            return CreateOne(pathKey, parent, localPos, localRotation, localScale, cb, active);
        kept.SetParent(parent, keepWorldPlace: false);
        SetUp(kept, localPos, localRotation, localScale, cb, active);
        return kept;
    }

    public SceneObject? CreateOne(
        string pathKey,
        SceneObject? parent,
        Vector3 localPos,
        Quaternion localRotation,
        Vector3 localScale,
        Action<SceneObject>? cb = null,
        bool active = true
    )
    {
        if (FindTemplate(pathKey) is not { } template)
        {
            Session.Log.Error("Cannot find UI template.pathKey:" + pathKey);
            return null;
        }
        // Rows and cards are seen by the camera that sees the panel.
        var made = template.Copy(parent, copy => copy.SetLayerOfTree(parent?.Layer ?? copy.Layer));
        SetUp(made, localPos, localRotation, localScale, cb, active);
        return made;
    }

    /// <summary>Hands over a kept instance at once, or a new one when its template has loaded. It is active by then.</summary>
    public void SpawnAsync(string pathKey, SceneObject? parent, Action<SceneObject>? CB)
    {
        if (TakeKept(pathKey) is not { } kept)
        {
            CreateOneAsync(pathKey, parent, CB);
            return;
        }
        kept.SetParent(parent, keepWorldPlace: false);
        SetUp(kept, Vector3.Zero, Quaternion.Identity, Vector3.One, null, true);
        CB?.Invoke(kept);
    }

    public void CreateOneAsync(string pathKey, SceneObject? parent, Action<SceneObject>? CB)
    {
        StartRoutine(Run());

        IEnumerator Run()
        {
            if (Resources.Has<SceneObject>(pathKey))
                yield return Resources.LoadAsync<SceneObject>(pathKey);
            if (CreateOne(pathKey, parent, Vector3.Zero, Quaternion.Identity, Vector3.One) is { } made)
                CB?.Invoke(made);
        }
    }

    /// <summary>Keeps an instance for later, unless enough of its template are kept.</summary>
    public void UnSpawn(string pathKey, SceneObject? gO, int maxCycleCount = 10)
    {
        // Returning it twice would hand it to two users.
        if (!gO.Exists() || gOPoollDict.GetValueOrDefault(pathKey ?? "")?.Contains(gO) == true)
            return;
        gO.SetActive(false);
        gO.SetParent(Object, keepWorldPlace: false);
        (gO.LocalPosition, gO.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        if (string.IsNullOrEmpty(pathKey))
            gO.Destroy();
        else if (!gOPoollDict.TryGetValue(pathKey, out var queue))
            (gOPoollDict[pathKey] = new Queue<SceneObject>()).Enqueue(gO);
        else if (queue.Count <= maxCycleCount)
            queue.Enqueue(gO);
        else
            gO.Destroy();
    }

    /// <summary>Makes instances ahead of their use, until the pool holds so many of the template.</summary>
    public void Prewarm([Names(ContentKind.Template)] string pathKey, int count)
    {
        for (int kept = gOPoollDict.GetValueOrDefault(pathKey)?.Count ?? 0; kept < count; kept++)
            UnSpawn(pathKey, CreateOne(pathKey, Object, Vector3.Zero, Quaternion.Identity, Vector3.One, active: false), count);
    }

    public void CleanAll()
    {
        foreach (var kept in gOPoollDict.Values.SelectMany(queue => queue))
            if (kept.Exists())
                kept.Destroy();
        gOPoollDict.Clear();
    }

    private SceneObject? TakeKept(string pathKey)
    {
        if (gOPoollDict.TryGetValue(pathKey, out var queue))
            while (queue.TryDequeue(out var first))
                if (first.Exists())
                    return first;
        return null;
    }

    private static SceneObject? FindTemplate(string pathKey) =>
        Resources.Has<SceneObject>(pathKey) ? Resources.Load<SceneObject>(pathKey)
        : AssetMap.IsLegalAsset(pathKey) ? AssetBundleService.Instance.GetAsset<SceneObject>(pathKey)
        : null;

    private static void SetUp(SceneObject made, Vector3 at, Quaternion rotation, Vector3 scale, Action<SceneObject>? cb, bool active)
    {
        (made.LocalPosition, made.LocalRotation, made.LocalScale) = (at, rotation, scale);
        cb?.Invoke(made);
        made.SetActive(active);
    }
}
