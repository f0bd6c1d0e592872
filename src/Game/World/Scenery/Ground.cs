namespace Zuvivi.Worlds;

/// <summary>
/// A cell's ground type: its cliffs, their rim, and its transitions to other types. Dead land is a type of its own, which all living
/// types overlap a little.
/// </summary>
public sealed class Ground : Component
{
    private const string PieceTemplate = "Ground_Piece";

    // Pieces lie on their cell in the order of their ranks, and all of them under its tufts.
    private const float DepthOfRank = -0.001f;

    // Sides in the order of the cell's tufts: up, right, down, left. A corner lies between a side and the next.
    private static readonly (int X, int Y)[] steps = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    private readonly SpriteRenderer?[] laps = new SpriteRenderer?[steps.Length];
    private readonly SpriteRenderer?[] fills = new SpriteRenderer?[steps.Length];
    private SpriteRenderer? stone;
    private SceneObject? wall;
    private SceneObject?[]? tufts;
    private bool isDead;

    /// <summary>Where two kinds meet, the higher one laps over the lower.</summary>
    [Authored]
    public int Rank { get; set; }

    /// <summary>How far the strand reaches out from its cliffs, in world units.</summary>
    [Authored]
    public float Beach { get; set; }

    /// <summary>What hangs over each side, onto lower ground or a cliff.</summary>
    [Authored]
    private Sprite?[] rims { get; set; } = [];

    /// <summary>What fills each corner of a lower cell when this kind lies on both sides of it.</summary>
    [Authored]
    private Sprite?[] corners { get; set; } = [];

    [Authored]
    private Sprite?[] frontCliffs { get; set; } = [];

    [Authored]
    private Sprite?[] leftCliffs { get; set; } = [];

    /// <summary>The kind that covers it while it is dead.</summary>
    [Authored(Optional = true)]
    private SceneObject? whenDead { get; set; }

    /// <summary>The faces of dead land, two for each stage from barely dead to beyond healing.</summary>
    [Authored]
    private Sprite?[] stages { get; set; } = [];

    /// <summary>The dead level at which each stage begins.</summary>
    [Authored]
    private int[] stageLevels { get; set; } = [];

    private Ground Shown => isDead && whenDead?.Get<Ground>() is { } dead ? dead : this;

    /// <summary>The cell goes back to its pool.</summary>
    public void Clear()
    {
        tufts = null;
        ShowDead(null);
        foreach (var piece in laps.Concat(fills))
            piece?.Object.SetActive(false);
    }

    /// <summary>Gives the cell's wall and tufts their pictures, and takes in what laps over from its neighbours.</summary>
    public void Dress(SceneObject? cellWall, SceneObject?[] cellTufts)
    {
        (wall, tufts) = (cellWall, cellTufts);
        DressSides();
    }

    /// <summary>Covers the cell with stone, or frees it. Comes after the cell's tint, since stone has colours of its own.</summary>
    /// <param name="part">How much of the stone shows.</param>
    public void ShowDead(DeadLevel? level, float part = 1)
    {
        if (Object.Get<Cell>() is not { } cell)
            return;
        bool hasTurned = isDead != (level is not null);
        isDead = level is not null;
        Lay(ref stone, level is null ? null : Shown.Stage(level.Level, cell), Vector2.Zero, 0.5f);
        if (level is not null)
            stone.OrNone()?.Color = Color.Unchanged.WithAlpha(part);
        DressSides();
        if (!hasTurned || tufts is null)
            return;
        for (int side = 0; side < steps.Length; side++)
            Beside(cell, side)?.DressSides();
    }

    private static Ground? Beside(Cell cell, int side) =>
        (
            side switch
            {
                0 => cell.m_up,
                1 => cell.m_right,
                2 => cell.m_down,
                _ => cell.m_left,
            }
        )
            .OrNone()
            ?.Object.Get<Ground>();

    private Sprite? Stage(int level, Cell cell)
    {
        int stage = Array.FindLastIndex(stageLevels, first => first <= level);
        return stages.ElementAtOrDefault(stage * 2 + (cell.m_xIndex + cell.m_yIndex) % 2);
    }

    private void DressSides()
    {
        if (tufts is null || Object.Get<Cell>() is not { } cell)
            return;
        var own = Shown;
        if (wall.Exists())
        {
            var (front, left) = (wall.Get<SpriteRenderer>(), wall.Children.FirstOrDefault()?.Get<SpriteRenderer>());
            Show(front, TilePictures.At(own.frontCliffs, cell.m_xIndex, cell.m_yIndex));
            Show(left, TilePictures.At(own.leftCliffs, cell.m_xIndex, cell.m_yIndex));
            // A cliff that has just changed is drawn over the cached land, so one that a neighbour covers must be off.
            front?.Enabled = cell.m_down is null;
            left?.Enabled = cell.m_left is null;
        }
        // Rims from all four sides would nearly hide a single dead cell, so it takes only those that hang over it from behind.
        bool isLoneDead = isDead;
        for (int side = 0; side < steps.Length; side++)
            isLoneDead &= Beside(cell, side) is { isDead: false };
        for (int side = 0; side < steps.Length; side++)
        {
            Show(tufts[side].OrNone()?.Get<SpriteRenderer>(), own.rims.ElementAtOrDefault(side));
            var (over, next) = (Higher(side), Higher((side + 1) % steps.Length));
            int rank = over?.Rank ?? 0;
            // The neighbour's rim is drawn as part of this cell, so it needs no place of its own in the order.
            Lay(
                ref laps[side],
                over?.rims.ElementAtOrDefault((side + 2) % steps.Length),
                Board.MapGridToWorld(steps[side].X, steps[side].Y),
                rank
            );
            Lay(ref fills[side], next?.Rank == rank ? over?.corners.ElementAtOrDefault(side) : null, Vector2.Zero, rank + 0.5f);
        }

        Ground? Higher(int side) =>
            (!isLoneDead || side < 2) && Beside(cell, side)?.Shown is { } other && other.Rank > own.Rank ? other : null;
    }

    private void Lay(ref SpriteRenderer? piece, Sprite? picture, Vector2 at, float rank)
    {
        if (picture is not null)
            piece ??= Globals.CreateFromTemplate(PieceTemplate, Object)?.Get<SpriteRenderer>();
        piece?.Object.SetActive(picture is not null);
        if (piece is null || picture is null)
            return;
        piece.Object.LocalPosition = new Vector3(at, rank * DepthOfRank);
        Show(piece, picture);
    }

    private void Show(SpriteRenderer? piece, Sprite? picture)
    {
        if (piece is null || picture is null)
            return;
        piece.Sprite = picture;
        if (!isDead)
            return;
        piece.Color = Color.Unchanged;
        // The tint has just changed the ground below, and what has changed is drawn over what the stage has cached.
        piece.MarkChanged();
    }
}
