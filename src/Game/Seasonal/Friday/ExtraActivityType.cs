namespace Zuvivi.Seasonal;

/// <summary>The activities that <see cref="ExtraActivityManager"/> knows.</summary>
public enum ExtraActivityType
{
    FridayActivity = 2,
}
