using System.Globalization;

namespace Zuvivi.Worlds;

/// <summary>The camp's theme for the current date: its land, the daily chest, the quest ship and the advert.</summary>
public sealed partial class MapElementsManager : Component
{
    private const string GreenDay = "HomeDress_GreenOn";
    private const string Meadow = "Tile_Green_";
    private const string FlowerMeadow = "Tile_Flowers_";
    private const string PlainLand = "Cell_Grass_";

    private static readonly MapElementsData green = new();

    [SharesLife]
    private SceneObject? MapTemplate;

    [SharesLife]
    private SceneObject? DailyChestTemplate;

    [SharesLife]
    private SceneObject? FlyingADTemplate;

    /// <summary>The single instance, created on first use.</summary>
    public static MapElementsManager Instance
    {
        get
        {
            var current = Session.Of<Current>();
            return current.Manager.OrNone() ?? new SceneObject(nameof(MapElementsManager)).Add<MapElementsManager>();
        }
    }

    /// <summary>The sheet of the same name; the first that fits the date counts.</summary>
    public List<MapElementsData> MapElementsDatas { get; } = [];

    public MapElementsData MapElementsData { get; private set; } = green;

    [Authored]
    public string dailyQuestTemplateName { get; set; } = "";

    /// <summary>What the season adds to the camp's sea, and the water's colours.</summary>
    public SceneObject? HomeLand => MapTemplate ??= Resources.Load<SceneObject>(MapElementsData.MapTemplate);

    public void LoadHomeLandTemplate(SceneObject parent)
    {
        if (HomeLand is not { } template)
            return;
        var land = template.Copy(parent);
        land.LocalPosition = Vector3.Zero;
        land.LocalScale = Vector3.One;
    }

    /// <summary>The ground to use in place of a usual one.</summary>
    public string LoadLandCellTemplateName(string oldName)
    {
        string name = oldName switch
        {
            "Cell_Grass_Light" => MapElementsData.Cell_Common_0,
            "Cell_Grass_Dark" => MapElementsData.Cell_Common_1,
            "Cell_Dirt_LightBrown" => MapElementsData.Cell_Premiun_0,
            "Cell_Dirt_MottledBrown" => MapElementsData.Cell_Premiun_1,
            "Cell_Orange_Light" => MapElementsData.Cell_Leaf_0,
            "Cell_Orange_Dark" => MapElementsData.Cell_Leaf_1,
            _ => "",
        };
        return name.Length > 0 ? name : oldName;
    }

    /// <summary>The tile that the camp shows for one of its map: meadows wear the season.</summary>
    public string HomeTile(string name)
    {
        bool isPlain = name.StartsWith(Meadow, StringComparison.Ordinal);
        if (!isPlain && !name.StartsWith(FlowerMeadow, StringComparison.Ordinal))
            return name;
        string dressed = LoadLandCellTemplateName(PlainLand + name[(isPlain ? Meadow : FlowerMeadow).Length..]);
        if (!dressed.StartsWith(PlainLand, StringComparison.Ordinal))
            return dressed;
        return isPlain && RemoteConfig.Instance.IsUseDress1 ? "Nodress_" + name : name;
    }

    /// <summary>Chooses the theme anew, for when the camp is entered next.</summary>
    /// <returns>Whether it is another one.</returns>
    public bool FollowSeason()
    {
        var old = MapElementsData;
        MapElementsData =
            MapElementsDatas.Count == 0 || StaysGreen()
                ? green
                : MapElementsDatas.Find(data => data.Contains(TimeUtils.LocalNow)) ?? MapElementsDatas[0];
        if (MapElementsData == old)
            return false;
        MapTemplate = DailyChestTemplate = FlyingADTemplate = null;
        return true;
    }

    protected override void OnCreated()
    {
        Session.Of<Current>().Manager = this;
        Object.StaysOnSceneChange = true;
        MapElementsDatas.AddRange(new ExcelTextDatabase(nameof(MapElementsData)).Rows.Select(MapElementsData.Read));
        FollowSeason();
    }

    // The first lessons wake a green garden, which snow would hide. Snow falls overnight, not between two starts on one day.
    private static bool StaysGreen()
    {
        string today = TimeUtils.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (!UI_TutorManager.Instance.IsNewPlayer || Milestone.Goals.IsReached())
            return MyEasySave.Load(GreenDay) == today;
        MyEasySave.Save(GreenDay, today);
        return true;
    }

    private sealed class Current
    {
        public MapElementsManager? Manager;
    }
}
