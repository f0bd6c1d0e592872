namespace Zuvivi.Ui;

// How a live item looks when it is shown as an icon.
public static partial class UIUtil
{
    private static readonly Color presetGray = new(1, 0, 0.43f);

    /// <summary>Takes the colour out of an item and stops its particles.</summary>
    /// <param name="defaultColor">The colour that it had; colours of items are factors.</param>
    /// <param name="PresetColor">Takes a fixed grey, not one that goes by the item's own colours.</param>
    public static void SetDrawnIconColorToGray(DrawnObject item, out Color defaultColor, bool PresetColor = false)
    {
        var sprites = item.Object.GetAllBelow<SpriteRenderer>(includeInactive: true);
        defaultColor = sprites.Count > 0 ? sprites[0].Color : Color.White;
        if (defaultColor == Color.White)
            defaultColor = new Color(1, 0.5f, 0.5f);
        if (defaultColor.A < 0.01f)
            foreach (var resetter in item.Object.GetAllBelow<DudorovMaterialResetter>(includeInactive: true))
                resetter.color = presetGray;

        var shared = sprites.Count > 0 ? sprites[0].SharedMaterial : null;
        float hue = shared?.Has("_Value") == true ? shared.GetFloat("_Hue") : 0;
        foreach (var sprite in sprites)
        {
            var c = sprite.Color;
            float alpha = defaultColor.A < 0.01f ? 1 : c.A;
            sprite.Color = PresetColor ? presetGray : new Color((1 - hue) * c.R, 0, 0.5f * c.B, 0.8f * alpha);
        }
        foreach (var particles in (item.m_root.OrNone() ?? item.Object).GetAllBelow<ParticleSystem>(includeInactive: true))
            particles.Object.SetActive(false);
    }

    public static void RemoveShadows(DrawnObject item) => Globals.RemoveShadows(item);
}
