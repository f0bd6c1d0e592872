namespace Zuvivi.Collections;

/// <summary>The breeds of creatures.</summary>
public static partial class ElvesBreedLoader
{
    [Pending] public static void Load(params string[] sheets) { }
    /// <summary>The sort order of the breed whose eggs a nest gives; none without one.</summary>
    [Pending] public static int? GetSortOrderOfNest(MatchObjectDefinition nest) => null;
}
