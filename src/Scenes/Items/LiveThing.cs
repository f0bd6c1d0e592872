namespace Zuvivi.Scenes;

/// <summary>Keeps a thing of the board in front of a widget, and behind the widgets that lie over that one.</summary>
internal static class LiveThing
{
    public static void Put(string sprite, Widget behind, Vector3 at, float scale)
    {
        var thing = new SceneObject(sprite, behind.Object)
        {
            Layer = behind.Object.Layer,
            LocalPosition = at,
            LocalScale = new Vector3(scale, scale, 1),
        };
        var renderer = thing.Add<SpriteRenderer>();
        renderer.Sprite = Resources.Load<Sprite>(sprite);
        renderer.Queue = behind.Queue + 1;
        behind.QueueChanged += queue => renderer.Queue = queue + 1;
    }
}
