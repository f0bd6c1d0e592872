namespace Zuvivi.DevTools;

/// <summary>Snaps an object of a staged scene to the board's grid. It removes itself when the scene is played.</summary>
public sealed partial class StagingTool_CenterOnGridScript : Component
{
    [Authored]
    public int m_tilesWide { get; set; } = 1;

    [Authored]
    public int m_tilesDeep { get; set; } = 1;

    public float X => Position.X;

    public float Y => Position.Y;

    public float Z => Position.Z;

    protected override void OnStarted() => Destroy();

    /// <summary>An odd number of cells is centred on a cell, an even one on a line between two.</summary>
    internal static float Snap(float value, int tiles)
    {
        float whole = MathF.Truncate(value);
        float fraction = value - whole;
        if (tiles % 2 == 1)
            return whole + (fraction >= 0 ? 0.5f : -0.5f);
        return Math.Abs(fraction) > 0.5f ? whole + Math.Sign(fraction) : whole;
    }
}
