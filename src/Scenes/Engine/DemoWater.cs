namespace Zuvivi.Scenes;

/// <summary>Calm water around pieces of land.</summary>
internal sealed class DemoWater : Component
{
    private readonly Material material = new("Water", ShaderKind.Water);

    public void Surround(IEnumerable<Corners> land)
    {
        var area = new Rect(-24, -18, 56, 44);
        var map = ShoreMap.Make("shore", area, land.Select(static piece => new Shore(piece, Beach: 0.16f)));
        var water = new SceneObject("Water", Object) { Position = new Vector3(area.Center, 37) }.Add<SpriteRenderer>();
        water.Sprite = Sprite.Whole(map, map.Width / area.Width);
        water.SharedMaterial = material;
        water.SortingLayer = "Background";
    }

    protected override void OnFrame() => material.SetFloat("u_time", (float)Session.Clock.GameTime);
}
