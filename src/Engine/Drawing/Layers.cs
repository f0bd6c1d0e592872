namespace Zuvivi.Engine;

/// <summary>Numbers of the layers that decide which camera sees an object and which touches reach it.</summary>
public static class Layers
{
    private static readonly string[] names = ["Default", "UI", "CommonUI", "TutorUI", "UIVFX", "World"];

    public const int All = -1;

    /// <summary>The number of a layer, -1 for an unknown name.</summary>
    public static int Index(string name) => Array.IndexOf(names, name);

    public static string Name(int index) => index >= 0 && index < names.Length ? names[index] : "";

    /// <summary>One bit for each named layer.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (var name in names)
            if (Index(name) is >= 0 and var index)
                mask |= 1 << index;
        return mask;
    }
}
