namespace Zuvivi.Presentation;

/// <summary>An editor aid for the depth of world map objects. It has no effect at run time.</summary>
public sealed class WorldMap_PlaceZ : Component
{
    [Authored]
    public bool InvertSort { get; set; }

    [Authored]
    public float AdditionalZPush { get; set; }

    public float X => Position.X;

    public float Y => Position.Y;

    public float Z => Position.Z;

    protected override void OnStarted() => Enabled = false;
}
