using System.Text;

namespace Zuvivi.Tests.Worlds;

/// <summary>
/// Small camps drawn as text, top row first: "~" water, "." grass, a digit dead land of that level, a letter grass under
/// the fog of that group.
/// </summary>
internal static class Meadow
{
    /// <summary>Opens the camp on this map, as it was saved if it was.</summary>
    public static Level? Open(params string[] rows) => OpenMap(Map(rows));

    public static Level? OpenMap(string map)
    {
        if (LevelDataManager.LevelData.Count == 0)
        {
            Globals.Init();
            LoadItems();
            LevelDataManager.LoadLevelData();
            OwnedMonsterManager.Init(null);
            foreach (var group in new[] { FogGroupID.A, FogGroupID.B, FogGroupID.C, FogGroupID.D })
                _ = new Goal(Level.LevelHomeID, $"Fog_{group}", GameActionTypeID.ZuviviPower, fogGroup: group, count: 1);
        }
        Resources.Put(Level.LevelHomeID, new TextFile(Level.LevelHomeID, map));
        Level.ReloadFromSave();
        World.Current.LoadScene("Scene_Level");
        UPoolCache.Instance.SceneChangeCleanup();
        World.Current.RunFrame(0);
        Game.GameState = GameStateID.InLevel;
        return Level.Load(Level.LevelHomeID);
    }

    // Unless a test has brought its own.
    private static void LoadItems()
    {
        var (state, fraction) = (DataLoadStateID.MoreDataToLoad, 0f);
        Loop.While(
            () => MatchObjectDefinition.Definitions.Count == 0 && state != DataLoadStateID.AllDataLoaded,
            () => MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction)
        );
    }

    public static void Run(float seconds)
    {
        for (int left = (int)MathF.Ceiling(seconds * 60); left > 0; left--)
            World.Current.RunFrame(1 / 60f);
    }

    /// <summary>The board as it is drawn for <see cref="Open(string[])"/>.</summary>
    public static string[] Picture()
    {
        var board = Board.Instance!;
        return
        [
            .. Enumerable
                .Range(0, board.m_heightInCells)
                .Reverse()
                .Select(y => string.Concat(Enumerable.Range(0, board.m_widthInCells).Select(x => Sign(board, x, y)))),
        ];

        static string Sign(Board board, int x, int y) =>
            board.m_fogMap!.FoggedAt(x, y) ? board.m_fogMap[x][y].ToString()
            : board.GetCellByBoardIndex(x, y) is not { } cell ? "~"
            : cell.DeathComponent?.DeadLevel is { } dead ? $"{dead.Level}"
            : ".";
    }

    public static SceneObject ItemTemplate(string name)
    {
        var template = SceneObject.NewTemplate(name);
        template.Add<DrawnObject>();
        return template;
    }

    /// <summary>Puts a table in place of the game's own.</summary>
    public static void PutTable(string name, string headers, params string[] rows) =>
        Resources.Put(
            name + "_encry",
            new TextFile(
                name + "_encry",
                UEncryptionUtil.Encrypt(SheetText.Write(headers.Split(','), rows.Select(static row => row.Split(','))))
            )
        );

    public static string Map(string[] rows)
    {
        var xml = new StringBuilder(
            $"<map width=\"{rows[0].Length}\" height=\"{rows.Length}\"><tileset firstgid=\"1\" source=\"Tileset/TilesetGround.tsx\"/>"
        );
        Layer("Ground", static sign => sign == '~' ? 0 : 2);
        Layer("Death", static sign => char.IsDigit(sign) ? 11 + sign - '0' : 0);
        Layer("Fog", static sign => char.IsLetter(sign) ? 101 + (int)Enum.Parse<FogGroupID>($"{sign}") : 0);
        foreach (string empty in new[] { "Entities", "FogTop", "Flag", "Keys" })
            Layer(empty, static _ => 0);
        return xml.Append("</map>").ToString();

        void Layer(string name, Func<char, int> gid) =>
            xml.Append(
                $"<layer name=\"{name}\" width=\"{rows[0].Length}\" height=\"{rows.Length}\"><data tiles=\"{string.Join(',', rows.SelectMany(row => row).Select(gid))}\"/></layer>"
            );
    }
}
