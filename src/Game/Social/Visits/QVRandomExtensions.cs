namespace Zuvivi.Social;

/// <summary>Picks from lists by the session's random numbers.</summary>
public static class QVRandomExtensions
{
    public static T Random<T>(this List<T> list) => list[Session.Random.Next(0, list.Count)];
}
