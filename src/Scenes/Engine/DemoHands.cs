namespace Zuvivi.Scenes;

/// <summary>Demo input: drags items and the view, and zooms with the wheel.</summary>
internal sealed class DemoHands : Component
{
    private DemoThing? held;
    private Vector2 grip;
    private float size;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        var at3 = camera.ScreenToWorld(Input.Pointer);
        var at = new Vector2(at3.X, at3.Y);
        if (Input.WasPressed())
        {
            grip = at;
            held = World.Current.FindAll<DemoThing>().Where(thing => Touches(thing, at)).MinBy(thing => thing.Position.Z);
            if (held is not null)
                held.IsLifted = true;
        }
        if (Input.IsHeld() && held is not null)
            held.MoveTo(at - new Vector2(0, 0.35f));
        else if (Input.IsHeld())
            camera.Position += new Vector3(grip - at, 0);
        if (Input.WasReleased() && held is not null)
        {
            var (x, y) = BoardPlaces.Find(at - new Vector2(0, 0.35f));
            var cell = BoardPlaces.Middle(Math.Clamp(x, 0, 7), Math.Clamp(y, 0, 7));
            held.MoveTo(new Vector2(cell.X, cell.Y));
            held.IsLifted = false;
            var puff = new SceneObject("Landing") { Position = cell with { Z = cell.Z - 0.5f } };
            puff.Add<ParticleSystem>().EffectName = "SmokePuff";
            puff.Get<ParticleSystem>()!.Play();
            puff.DestroyAfter(2);
            held = null;
        }
        size = size == 0 ? camera.Size : Math.Clamp(size * MathF.Pow(0.88f, Input.Wheel), 3.02f, 9);
        camera.Size += (size - camera.Size) * 0.2f;
    }

    private static bool Touches(DemoThing thing, Vector2 at)
    {
        var bounds = thing.Picture.Bounds;
        return MathF.Abs(at.X - bounds.Center.X) < bounds.Extents.X && MathF.Abs(at.Y - bounds.Center.Y) < bounds.Extents.Y;
    }
}
