namespace Zuvivi.Worlds;

/// <summary>Lets wisps drift over the thick of the fog, with a twinkle here and there.</summary>
public sealed class Mist : Component
{
    private const float SecondsBetween = 1.8f;
    private const int TriesInView = 6;

    private readonly Timer next = new(SecondsBetween);

    [Authored]
    private ParticleSystem? wisps { get; set; }

    protected override void OnFrame()
    {
        next.Update(Session.Clock.FrameTime);
        if (
            next.Going
            || wisps.OrNone() is not { } from
            || Board.Instance?.m_fogMap is not { } fog
            || Camera.Main is not { View: var view }
        )
            return;
        next.Reset();
        for (int i = 0; i < TriesInView; i++)
        {
            var at = new Vector2(Globals.Random(view.X, view.Right), Globals.Random(view.Y, view.Top));
            var cell = Board.MapWorldToGrid(at);
            if (!IsThick(fog, (int)cell.X, (int)cell.Y))
                continue;
            from.Object.Position = new Vector3(at, at.Y);
            from.Emit(1);
            return;
        }
    }

    private static bool IsThick(FogMap fog, int x, int y)
    {
        for (int atX = x - 1; atX <= x + 1; atX++)
        for (int atY = y - 1; atY <= y + 1; atY++)
            if (
                (uint)atX >= (uint)fog.m_fogMap.Length
                || (uint)atY >= (uint)fog.m_fogMap[atX].Length
                || fog.m_fogMap[atX][atY] == FogGroupID.NONE
            )
                return false;
        return true;
    }
}
