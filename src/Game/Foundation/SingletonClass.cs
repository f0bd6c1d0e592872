namespace Zuvivi.Foundation;

/// <summary>Base of managers that exist once in each game, made on first use.</summary>
public abstract class SingletonClass<T>
    where T : SingletonClass<T>, new()
{
    public static T Instance => Session.Of<T>();
}
