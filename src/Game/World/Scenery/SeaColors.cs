namespace Zuvivi.Worlds;

/// <summary>The colours of the water that a level's scenery lies in.</summary>
public sealed class SeaColors : Component
{
    [Authored]
    public Color Shallow { get; set; }

    [Authored]
    public Color Deep { get; set; }

    [Authored]
    public Color Strand { get; set; }

    public void Paint(Material water)
    {
        water.SetColor("_Near", Shallow);
        water.SetColor("_Far", Deep);
        water.SetColor("_Strand", Strand);
    }
}
