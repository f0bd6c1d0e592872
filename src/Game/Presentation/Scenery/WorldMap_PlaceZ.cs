namespace Zuvivi.Presentation;

/// <summary>Told the map's makers how deep a thing lies. The running game needs no more of it.</summary>
public sealed class WorldMap_PlaceZ : Component
{
    [Authored] public bool InvertSort { get; set; }

    [Authored] public float AdditionalZPush { get; set; }

    public float X => Position.X;

    public float Y => Position.Y;

    public float Z => Position.Z;

    protected override void OnStarted() => Enabled = false;
}
