namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public abstract partial class Singleton<T>
{
    public static bool IsInstantiated => My.Instance.Exists();
}
