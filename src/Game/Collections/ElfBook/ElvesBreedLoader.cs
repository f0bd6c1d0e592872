namespace Zuvivi.Collections;

/// <summary>The breeds of creatures.</summary>
public static partial class ElvesBreedLoader
{
    [Pending] public static void Load(params string[] sheets) { }
}
