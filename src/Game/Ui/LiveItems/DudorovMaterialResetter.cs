namespace Zuvivi.Ui;

/// <summary>Gives a creature in a panel its own colours back.</summary>
public sealed class DudorovMaterialResetter : Component
{
    /// <summary>The material to go back to.</summary>
    [Authored]
    public Material? originMaterial { get; set; }

    /// <summary>The creature.</summary>
    [Authored]
    public Puppet? skeletonGraphic { get; set; }

    public Color color
    {
        get => skeletonGraphic.OrNone()?.Color ?? Color.White;
        set
        {
            if (skeletonGraphic.Exists())
                skeletonGraphic.Color = value;
        }
    }

    public Material? material
    {
        get => Parts.FirstOrDefault()?.SharedMaterial;
        set
        {
            if (value is not null)
                foreach (var part in Parts)
                    part.SharedMaterial = value;
        }
    }

    private IEnumerable<Renderer> Parts => skeletonGraphic.OrNone()?.Object.GetAllBelow<Renderer>(includeInactive: true) ?? [];

    public void ResetMaterial()
    {
        color = Color.White;
        material = originMaterial;
    }
}
