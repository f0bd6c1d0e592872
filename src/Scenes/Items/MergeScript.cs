using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>Scripted input that demonstrates merging: a flower to two others, which sets off a chain; then five tufts, three eggs and a chest.</summary>
internal static class MergeScript
{
    public static IEnumerator Run()
    {
        yield return Wait.Seconds(0.5f);
        // 0.5 s: the flower is taken. 1 s: it is over its place, and the others lean in. 2 s: it is let go.
        foreach (object? step in Drag((6, 1), (4, 3)))
            yield return step;
        yield return Wait.Seconds(5);
        foreach (object? step in Drag((5, 0), (4, 1)))
            yield return step;
        foreach (object? step in Drag((1, 5), (5, 5)))
            yield return step;
        yield return Wait.Seconds(1);
        Input.Feed(InputEvent.Move(At((7, 1))));
        Input.Feed(InputEvent.Down(At((7, 1))));
        yield return null;
        Input.Feed(InputEvent.Up(At((7, 1))));
    }

    private static IEnumerable<object?> Drag((int X, int Y) from, (int X, int Y) to)
    {
        var (start, end) = (At(from), At(to));
        Input.Feed(InputEvent.Move(start));
        Input.Feed(InputEvent.Down(start));
        yield return null;
        for (float share = 0; share < 1; share += 1 / 30f)
        {
            Input.Feed(InputEvent.Move(Vector2.Lerp(start, end, share)));
            yield return null;
        }
        yield return Wait.Seconds(1);
        Input.Feed(InputEvent.Up(end));
        yield return Wait.Seconds(0.5f);
    }

    private static Vector2 At((int X, int Y) cell)
    {
        var middle = Board.Instance!.GetCellByBoardIndex(cell.X, cell.Y)!.Center;
        return Globals.Vec2(Camera.Main!.WorldToScreen(new Vector3(middle, 0)));
    }
}
