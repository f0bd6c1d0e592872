namespace Zuvivi.Worlds;

/// <summary>Removes an effect that is meant only for new items from restored ones.</summary>
public sealed class RemoveParticlesOnLoadFromSave : Component
{
    [Authored]
    public SceneObject? ParticlesToRemove { get; set; }

    [Authored]
    public DrawnObject? Owner { get; set; }

    protected override void OnFrame()
    {
        if (Owner.OrNone() is { LoadedFromSave: true })
            ParticlesToRemove.OrNone()?.Destroy();
        Destroy();
    }
}
