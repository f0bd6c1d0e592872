namespace Zuvivi.Content;

/// <summary>The settings as the cloud keeps them.</summary>
public static partial class Increament_Data
{
    [Pending] public static void Sync() { }
}
