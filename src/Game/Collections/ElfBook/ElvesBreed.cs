namespace Zuvivi.Collections;

/// <summary>A breed of creatures.</summary>
public sealed partial class ElvesBreed
{
    [Pending] public static bool Exists(string id) => false;
}
