namespace Zuvivi.Engine;

/// <summary>The coarsest order of drawing, by names: later ones lie on top.</summary>
public static class SortingLayers
{
    private static readonly string[] names =
    [
        "Background",
        "Default",
        "Board",
        "Items",
        "Particles",
        "Floating Text",
        "UI",
        "Screen UI",
        "UI Effects",
    ];

    public static IReadOnlyList<string> Names => names;

    /// <summary>The place of a layer; an unknown name counts as "Default".</summary>
    public static int Index(string name)
    {
        int index = Array.IndexOf(names, name);
        return index < 0 ? 1 : index;
    }
}
