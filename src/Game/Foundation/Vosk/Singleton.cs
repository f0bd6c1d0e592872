namespace Zuvivi.Vosk;

/// <summary>Base of singleton components that are created on demand. Once one was destroyed, no other is created.</summary>
public abstract partial class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static State My => Session.Of<State>();

    public static T? GetInstance()
    {
        var my = My;
        if (my.IsQuitting)
            return null;
        if (my.Instance.Exists())
            return my.Instance;
        var found = World.Current.FindAll<T>();
        if (found.Count > 1)
            Session.Log.Error(
                "[Singleton] Something went really wrong - there should never be more than 1 singleton! Reopening the scene might fix it."
            );
        return my.Instance =
            found.Count > 0 ? found[0] : new SceneObject("(singleton) " + typeof(T).FullName) { StaysOnSceneChange = true }.Add<T>();
    }

    protected override void OnDestroyed() => My.IsQuitting = true;

    private sealed class State
    {
        public T? Instance;
        public bool IsQuitting;
    }
}

/// <summary>Base of plain objects that exist once in each game, made on first use.</summary>
public abstract class SingletonHideInHierarchy<T>
    where T : SingletonHideInHierarchy<T>, new()
{
    public static T GetInstance() => Session.Of<T>();
}
