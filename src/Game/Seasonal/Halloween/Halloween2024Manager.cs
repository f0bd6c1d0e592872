namespace Zuvivi.Seasonal;

/// <summary>The jars and hammers of Halloween.</summary>
public sealed partial class Halloween2024Manager : SingletonClass<Halloween2024Manager>
{
    [Pending] public void TryInit() { }
    [Pending] public void GainHammer(int count, string reason) { }
}
