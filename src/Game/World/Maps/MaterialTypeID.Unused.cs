namespace Zuvivi.Worlds;

/// <summary>A material shared with others, or a copy of its own.</summary>
public enum MaterialTypeID
{
    SharedMaterial = 0,
    InstancedMaterial = 1,
}
