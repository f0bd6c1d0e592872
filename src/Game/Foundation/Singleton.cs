namespace Zuvivi.Foundation;

/// <summary>Base of components that a scene holds once. They are looked up, never made.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>The scene's one, or none while no active one stands in a scene.</summary>
    public static T? Instance
    {
        get
        {
            var cache = Session.Of<Cache>();
            if (!cache.Found.Exists())
                cache.Found = World.Current.FindFirst<T>();
            return cache.Found;
        }
    }

    public static bool Exists => Instance is not null;

    private sealed class Cache
    {
        public T? Found;
    }
}
