using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Items;

/// <summary>A meadow with a few kinds of items, and helpers that drag and tap them.</summary>
internal static class Garden
{
    private static readonly (string Name, (string Column, string Cell)[] Cells)[] kinds =
    [
        Flower(1),
        Flower(2),
        Flower(3),
        Flower(4),
        Kind("Egg_0", ("Categories", "Eggs"), ("Is Egg", "x")),
        Kind("Elf_1"),
        Kind("Soul", ("Categories", "Eggs"), ("Is Soul Egg", "x")),
        Kind("Stone"),
        Kind("Rock", ("Can Drag", ""), ("HP", "10")),
        Kind("Tree", ("W", "2"), ("H", "2")),
        Kind(
            "Chest",
            ("On Tap: Num Taps", "2"),
            ("On Tap: Create", "Stone"),
            ("On Tap: Creation Count", "2"),
            ("On Tap: Die", "x"),
            ("On Tap: Gem Cost", "20")
        ),
        Kind("Orchid", ("On Tap: Num Taps", "1"), ("On Tap: Create", "Stone"), ("On Tap: Creation Count", "1"), ("On Tap: Die", "x")),
        Kind(
            "Loot_Orb_1_Root",
            ("Categories", "LootOrbs"),
            ("Off-Grid", "x"),
            ("On Tap: Num Taps", "1"),
            ("On Tap: Create", "Stone"),
            ("On Tap: Creation Count", "1"),
            ("On Tap: Die", "x")
        ),
        Kind(
            "Seed",
            ("Can Drag", ""),
            ("Off-Grid", "x"),
            ("On Tap: Num Taps", "1"),
            ("On Tap: Create", "Stone"),
            ("On Tap: Creation Count", "1"),
            ("On Tap: Die", "x")
        ),
        Kind("Temporary_Object_1x1"),
        Kind(
            "Spring",
            ("Loot Spawn Nearby", "Stone"),
            ("Loot Spawn Pulse Time Range", "1"),
            ("Loot Spawn Radius", "1"),
            ("Loot Spawn Cycle Charges", "3")
        ),
        Kind("Broken"),
        Kind("Half"),
        Kind("Pod"),
        Kind("Slingshot", ("Projectile ID: Basic Attack", "Pebble")),
        Kind("Shot", ("Off-Grid", "x"), ("Saves", "")),
        Kind("Magic_Coin_Overflow", ("Uses Dynamic Strength", "x")),
        Kind("Gift_Egg", ("Categories", "Eggs")),
    ];

    private static readonly string[][] recipes =
    [
        ["Flower_1", "Flower_2", "", "", "", ""],
        ["Flower_2", "Flower_3", "", "", "", ""],
        ["Flower_3", "Flower_4", "", "", "", ""],
        ["Egg_0", "Elf_1", "", "", "", ""],
        ["Stone", "Rock", "1", "x", "Flower_4", "2"],
        ["Broken", "Nothing", "", "", "", ""],
        ["Half", "Elf_1", "1", "x", "Nothing", "1"],
        ["Pod", "Tree", "1", "x", "Flower_4", "5"],
        ["Orchid", "Flower_1", "", "", "", ""],
    ];

    public static Board Board => Board.Instance!;

    public static void Open(params string[] rows)
    {
        Game.UseRewardContainer = false;
        if (MatchObjectDefinition.Definitions.Count == 0)
            LoadTables();
        DrawnObject.SceneChangeCleanup();
        Meadow.Open(rows)!.LoadComplete_StartPlaying();
        Run(0.1f);
    }

    public static void Run(float seconds) => Meadow.Run(seconds);

    public static DrawnObject Put(string kind, int x, int y)
    {
        var definition = MatchObjectDefinition.GetDefinition(kind)!;
        return definition.CreateInMetaCell(Block(x, y, definition))!;
    }

    public static List<DrawnObject> PutRow(string kind, int count, int x = 0, int y = 0) =>
        [.. Enumerable.Range(0, count).Select(i => Put(kind, x + i, y))];

    public static int Count(string kind) => DrawnObject.GetDefObject(kind)?.Count ?? 0;

    public static DrawnObject? At(int x, int y) => Board.GetCellByBoardIndex(x, y)!.m_occupant.OrNone();

    /// <summary>Takes an item, brings it to a cell and holds it there.</summary>
    public static void Hold(DrawnObject item, int x, int y)
    {
        item.Select();
        item.StartingDrag();
        item.UpdateDragOrClickTargetCell(Block(x, y, item.Definition!));
        Run(0.5f);
    }

    public static void LetGo(DrawnObject item, float thenRun = 3)
    {
        item.PlayerDroppedFromDrag();
        item.LetGo();
        Run(thenRun);
    }

    public static void Drag(DrawnObject item, int x, int y, float thenRun = 3)
    {
        Hold(item, x, y);
        LetGo(item, thenRun);
    }

    private static MetaCell Block(int x, int y, MatchObjectDefinition definition) =>
        Board.GetMetaCell(x, y, definition.WidthInTiles, definition.HeightInTiles, OOBErrorTypeID.ShowIfAnyOOB)!;

    private static (string, (string, string)[]) Kind(string name, params (string, string)[] cells) => (name, cells);

    private static (string, (string, string)[]) Flower(int tier) =>
        Kind(
            $"Flower_{tier}",
            ("iLvl", $"{tier}"),
            ("Creation Score", "10"),
            ("Key - Chain", "Flowers"),
            ("Chain Order", $"{tier}"),
            ("Sell Value", $"{tier}")
        );

    private static void LoadTables()
    {
        string[] columns =
        [
            "Code",
            "Template",
            "Can Drag",
            "Can Select",
            "Saves",
            "Key - Name",
            .. kinds
                .SelectMany(kind => kind.Cells)
                .Select(cell => cell.Column)
                .Distinct()
                .Where(column => column is not ("Can Drag" or "Saves")),
        ];
        var rows = kinds
            .Select(
                (kind, i) =>
                    columns
                        .Select(column =>
                            kind.Cells.FirstOrDefault(cell => cell.Column == column) is { Column: not null } own
                                ? own.Cell
                                : column switch
                                {
                                    "Code" => $"{i + 1}",
                                    "Template" or "Key - Name" => kind.Name,
                                    "Can Drag" or "Can Select" or "Saves" => "x",
                                    _ => "",
                                }
                        )
                        .ToArray()
            )
            .ToArray();
        Sheet("Object_Definitions", columns, rows);
        Sheet(
            "Combos",
            [
                "Match Input Item",
                "Default Output",
                "Chance of a Chance Drop",
                "Also Drop Default Even if Chance Drops",
                "Chance Item 1",
                "Drop Count 1",
            ],
            recipes
        );
        Sheet(
            "Projectiles",
            [
                "Projectile ID",
                "Template",
                "Move Speed",
                "Reload Seconds",
                "Damage per Hit",
                "Seconds to Fire",
                "Bullets per Shot",
                "Multishot Delay",
            ],
            [
                ["Pebble", "Shot", "20", "5", "2", "1", "3", "0.2"],
            ]
        );
        foreach (string empty in new[] { "Object_Definitions_Event", "Combos_Event" })
            Sheet(empty, ["Template"], []);
        MatchRecipe.LoadRecipes();
        var (state, fraction) = (DataLoadStateID.MoreDataToLoad, 0f);
        MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
    }

    public static void Sheet(string name, string[] columns, string[][] rows) =>
        Resources.Put(name + "_encry", new TextFile(name + "_encry", UEncryptionUtil.Encrypt(SheetText.Write(columns, rows))));
}
