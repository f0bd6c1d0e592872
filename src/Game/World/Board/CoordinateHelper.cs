namespace Zuvivi.Worlds;

/// <summary>Places of the camp where fixed things stand.</summary>
public static class CoordinateHelper
{
    /// <summary>Where the sky ship lands.</summary>
    public static Vector3 ZeviSpawnPoint => new(0, 12.37f, 11.15f);

    /// <summary>Where the daily chest stands.</summary>
    public static Vector3 ChestSpawnPoint => new(3.68f, 8.52f, 7);
}
