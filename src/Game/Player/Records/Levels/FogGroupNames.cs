namespace Zuvivi.Player;

/// <summary>The cached names of fog groups: a save writes one for each cell.</summary>
internal static class FogGroupNames
{
    private static readonly string[] names =
    [
        .. Enumerable.Range(0, (int)Enum.GetValues<FogGroupID>().Max() + 1).Select(number => ((FogGroupID)number).ToString()),
    ];
    private static readonly Dictionary<string, FogGroupID> groups = Enum.GetValues<FogGroupID>().ToDictionary(group => group.ToString());

    public static string Of(FogGroupID group) => (uint)group < names.Length ? names[(int)group] : group.ToString();

    /// <summary>The group with this name or number.</summary>
    public static bool TryParse(string text, out FogGroupID group) => groups.TryGetValue(text, out group) || Enum.TryParse(text, out group);
}
