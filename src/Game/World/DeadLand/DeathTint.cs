namespace Zuvivi.Worlds;

/// <summary>The sprites of something dead, with the colours that they go back to.</summary>
internal sealed class DeathTint
{
    private readonly List<SpriteRenderer> found = [];
    private readonly List<(SpriteRenderer Renderer, Color Default)> sprites = [];
    private float hue;

    /// <summary>What sprites at a dead level look like: factors of hue, saturation and brightness.</summary>
    public static Color GetHSVForDeadLevel(DeadLevel level, float hue) => new(1 - hue, level.DeadSaturation, level.DeadBrightness);

    /// <summary>Looks for sprites that have come or gone. A new one's present colour is the one it goes back to.</summary>
    public void Collect(SceneObject root)
    {
        found.Clear();
        root.CollectBelow(found, includeInactive: true);
        sprites.RemoveAll(static sprite => !sprite.Renderer.Exists());
        foreach (var renderer in found)
            if (IndexOf(renderer) < 0)
                sprites.Add((renderer, renderer.Color));
    }

    /// <summary>Colours all sprites for a level, or gives them their colours back.</summary>
    /// <param name="part">How dead they look: 0 for their own colours, 1 for the level's.</param>
    public void Show(DeadLevel? level, float part = 1)
    {
        foreach (var (renderer, color) in sprites)
        {
            if (!renderer.Exists())
                continue;
            if (level is null)
            {
                renderer.Color = color;
                continue;
            }
            var material = renderer.SharedMaterial;
            if (level.UsesMaterial(material))
                continue;
            if (material.Has("_Value"))
                hue = material.GetFloat("_Hue");
            renderer.Color = color * Color.Lerp(Color.White, GetHSVForDeadLevel(level, hue), part);
        }
    }

    public Color DefaultOf(SpriteRenderer renderer) => IndexOf(renderer) is >= 0 and var index ? sprites[index].Default : renderer.Color;

    /// <summary>Gives one sprite its colour back and leaves it alone from now on.</summary>
    public void Release(SpriteRenderer renderer)
    {
        int index = IndexOf(renderer);
        if (index < 0)
            return;
        renderer.Color = sprites[index].Default;
        sprites.RemoveAt(index);
    }

    private int IndexOf(SpriteRenderer renderer)
    {
        for (int i = 0; i < sprites.Count; i++)
            if (sprites[i].Renderer == renderer)
                return i;
        return -1;
    }
}
