namespace Zuvivi.Social;

// The elves that are shown, and where they wander.
public sealed partial class QVCamp
{
    private const int MostZuvivis = 20;
    private const int MostWithoutCatalog = 40;
    private const int FirstHighLevel = 5;

    /// <summary>The places without fog, or all of them in a camp that has none.</summary>
    private List<QVIndex> openIndices = [];

    public static List<SaveData_DrawnObject> ChooseZuvivis(SaveData_DrawnObject[] all)
    {
        if (all.Length <= MostWithoutCatalog)
            return [.. all.Take(MostZuvivis)];
        var (high, low, others) = CreateCatalog(all);
        (List<SaveData_DrawnObject> List, int Percent)[] shares =
        [
            (high.highLevels, 30),
            (high.lowLevels, 30),
            (low.highLevels, 5),
            (low.lowLevels, 5),
            (others.highLevels, 20),
            (others.lowLevels, 10),
        ];
        return
        [
            .. shares.SelectMany(static share => share.List.Take(GetZuviviCount(share.Percent, MostZuvivis))).Concat(all).Take(MostZuvivis),
        ];
    }

    public static ZuviviCatalog CreateCatalog(SaveData_DrawnObject[] records)
    {
        var catalog = new ZuviviCatalog(new([], []), new([], []), new([], []));
        foreach (var record in records.Where(static record => record.m_monsterData is { IsAtHome: true } && record.IsValid()))
        {
            var definition = record.GetDefIfValid()!;
            var group = definition.Rareness switch
            {
                RarityID.Event => catalog.highRarity,
                RarityID.Common => catalog.lowRarity,
                _ => catalog.others,
            };
            AddToGroup(group.lowLevels, group.highLevels, record, definition);
        }
        foreach (var group in new[] { catalog.highRarity, catalog.lowRarity, catalog.others })
        {
            RandomExtensions.Shuffle(Session.Random, group.highLevels);
            RandomExtensions.Shuffle(Session.Random, group.lowLevels);
        }
        return catalog;
    }

    public static void AddToGroup(
        List<SaveData_DrawnObject> lowLevels,
        List<SaveData_DrawnObject> highLevels,
        SaveData_DrawnObject save,
        MatchObjectDefinition def
    ) => (def.ItemLevel >= FirstHighLevel ? highLevels : lowLevels).Add(save);

    public static int GetZuviviCount(int percentage, int limit) => (int)Math.Ceiling(percentage * limit / 100.0);

    /// <summary>The corner of a cell. Fogged cells are left out, or a young camp's elves would soon all be in the clouds.</summary>
    public QVDestination GetZuviviDestination()
    {
        var index = openIndices.Random();
        return new(iso.GetPosition3D(new Vector2(index.x, index.y)));
    }

    private void LoadZuvivis(SaveData_OwnedMonsters monsters)
    {
        openIndices = visibleIndices.Except(foggedIndices).ToList() is { Count: > 0 } open ? open : visibleIndices;
        foreach (var record in ChooseZuvivis([.. monsters.OwnedMonsters.Values]).Where(static record => CanShow(record.m_templateName)))
        {
            var elf = CreatePicture(record.m_templateName, record.m_exists_position ? record.m_position : GetZuviviDestination().position);
            var wanderer = elf.Add<QVWanderer>();
            wanderer.Init(2, 0.65f, new RangeF(2.5f, 5.5f), GetZuviviDestination);
            wanderer.StartWandering();
            // The shadow stays on the ground.
            var body = elf.Children.FirstOrDefault() ?? elf;
            var flying = body.Add<QVFlying>();
            flying.Init(0.22f, 2, new RangeF(0, 1));
            flying.StartFlying();
            body.Add<QVRotator>();
        }
    }

    public readonly record struct ZuviviCatalog(ZuviviGroup highRarity, ZuviviGroup lowRarity, ZuviviGroup others);

    public readonly record struct ZuviviGroup(List<SaveData_DrawnObject> lowLevels, List<SaveData_DrawnObject> highLevels);
}
