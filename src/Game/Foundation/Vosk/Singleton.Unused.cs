namespace Zuvivi.Vosk;

// Members of the agreed interface that the game itself doesn't use.
public abstract partial class Singleton<T>
{
    public static bool IsInstantiated => My.Instance.Exists();
}
