namespace Zuvivi.Foundation;

/// <summary>Base of components that exist once per scene. They are looked up, never created.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    /// <summary>The scene's instance, or null while there is no active one.</summary>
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
