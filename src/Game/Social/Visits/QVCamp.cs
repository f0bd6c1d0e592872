namespace Zuvivi.Social;

/// <summary>Shows a friend's camp as scenery: nothing in it can be tapped or merged, and nothing of it is saved.</summary>
public sealed partial class QVCamp : Singleton<QVCamp>
{
    [Names(ContentKind.Template)]
    private const string FogTemplate = "Fog_Purple";
    private const float StartZoom = 8.104266f;
    private const float NearestZoom = 1;
    private const float FarthestZoom = 12;
    private const float MusicDelay = 2;
    private const float GlideSpeed = 0.03f;

    private static readonly Vector3 startPosition = new(-1.3920093f, 22.62644f, -10);

    // At the farthest zoom on a 21:9 screen, with room for a drag past the bounds.
    private static readonly Vector3 widestHalfView = new(FarthestZoom * 21 / 9 + 4, FarthestZoom + 4, 0);

    private readonly QVIsometric iso = new(Board._A_Iso, Board._B_Iso, Board._C_Iso, Board._D_Iso);
    private QVGrid<Cell?> ground = new();

    /// <summary>Every place with ground, under fog or not.</summary>
    public List<QVIndex> visibleIndices { get; } = [];

    public List<QVIndex> foggedIndices { get; } = [];

    public QVUserModel? user { get; private set; }

    public QVFriendCamp? friendCampData { get; private set; }

    // The scene's own owner bar. It stays hidden, since the HUD's friend panel shows the owner.
    [Authored]
    public Component_CampProfilePic photoImage { get; set; } = null!;

    [Authored]
    public Label zuviviPowerLabel { get; set; } = null!;

    [Authored]
    public Label scoreLabel { get; set; } = null!;

    [Authored]
    public Label starsLabel { get; set; } = null!;

    [Authored]
    public Label nameLabel { get; set; } = null!;

    [Authored]
    public SceneObject inviteButton { get; set; } = null!;

    [Authored]
    public SceneObject inviteSent { get; set; } = null!;

    [Authored]
    public SceneObject reportButton { get; set; } = null!;

    [Authored]
    private Sea sea { get; set; } = null!;

    public void LoadCamp(QVUserModel owner, QVFriendCamp campData)
    {
        (user, friendCampData) = (owner, campData);
        CommonUISystem.Instance!.ResetMainPanel_ForFriendsCamp(
            owner.CampName,
            owner.ProfilePicUrl,
            owner.StarCount,
            owner.ZuviviPower,
            (int)Math.Min(owner.Score, int.MaxValue)
        );
        var dimensions = new QVIndex(campData.map.m_widthInCells, campData.map.m_heightInCells);
        var fog = new QVGrid<FogGroupID>(dimensions);
        var saved = campData.level.m_boardData?.m_fogMapData?.m_fogGroupIDMap ?? [];
        fog.Init(index => saved.ElementAtOrDefault(index.x)?.ElementAtOrDefault(index.y) ?? FogGroupID.NONE);
        LoadGround(campData, fog);
        LoadFog(campData.map, fog);
        LoadItems(campData.level);
        LoadZuvivis(campData.monsters);
        QVDailyChestsManager.OnEnterFriendCamp();
        SetUpCamera(dimensions);
        Enabled = true;
        MusicManager.Instance!.StopTrack();
        StartRoutine(DelayInvoke.Run(StartMusic, MusicDelay));
        AudioManager.Play(AudioManager.SFX_Moon_RewardObtained);
    }

    public Cell?[,] LoadTiles(TiledTile?[][] layer, QVIndex dimensions)
    {
        var cells = new QVGrid<Cell?>(dimensions);
        cells.Init(index => layer[index.x][index.y] is { } tile ? LoadTile(tile, index) : null);
        return cells.data;
    }

    public Cell LoadTile(TiledTile tile, QVIndex index)
    {
        var cell = Globals.CreateFromTemplate(MapElementsManager.Instance.HomeTile(tile.TemplateName!), Object)!.Get<Cell>()!;
        cell.Initialize(null, index.x, index.y);
        return cell;
    }

    public Vector3 GetCenterPosition(QVIndex index) => iso.GetPosition3D(new Vector2(index.x + 0.5f, index.y + 0.5f));

    public static void SetConnections(QVGrid<Cell?> grid, Cell cell, QVIndex index) =>
        cell.SetNeighbors(
            grid.Get(index with { x = index.x - 1 }),
            grid.Get(index with { x = index.x + 1 }),
            grid.Get(index with { y = index.y - 1 }),
            grid.Get(index with { y = index.y + 1 })
        );

    /// <summary>The box around the whole grid.</summary>
    public Bounds GetBounds(QVIndex dimensions)
    {
        var extents = new Vector3(
            (iso.A * dimensions.x - iso.B * dimensions.y) / 2,
            (iso.C * dimensions.x + iso.D * dimensions.y) / 2,
            499999.5f
        );
        return new Bounds(new Vector3(iso.B * dimensions.y + extents.X, extents.Y, 0), extents);
    }

    public static void StartMusic() => MusicManager.StartTrack();

    [Authored]
    public void QuitCamp()
    {
        Game.LoadLevelScene();
        MusicManager.Instance!.StopTrack();
        MusicManager.StartTrack();
    }

    [Authored]
    public void OnReportClicked() => QVFriendUtils.ShowBlockOrReportUser(user, QVFriendUtils.GetDefaultBlockAction(user));

    [Authored]
    public void OpenZuviviBook() { }

    [Authored]
    public void CloseZuviviBook() { }

    protected override void OnCreated() => Enabled = false;

    protected override void OnLateFrame()
    {
        if (Game.GameState != GameStateID.InFriendCamp)
            return;
        InputManager.LateUpdate_PlayingState();
        CameraManager.Instance?.LateUpdate_Custom();
        InputManager.FinalUpdate();
    }

    // The component is switched off at once: a document could hold land that is about to heal and pay points.
    private static void MakeDead(SceneObject thing, Action<Component_FilledWithDeath> init)
    {
        var death = thing.Add<Component_FilledWithDeath>();
        init(death);
        death.Enabled = false;
    }

    private void LoadGround(QVFriendCamp camp, QVGrid<FogGroupID> fog)
    {
        var dead = new QVGrid<SaveData_DeathComponent?>(fog.dimensions);
        foreach (var record in camp.level.m_boardData?.m_cellsData ?? [])
            if (
                record is { m_exists_deathComponent: true, m_deathSaveData: { } death }
                && Component_FilledWithDeath.DeadLevels.ContainsKey(death.m_deadLevel)
            )
                dead.Set(new QVIndex(record.m_xIndex, record.m_yIndex), death);
        visibleIndices.Clear();
        ground = new(LoadTiles(camp.map.Ground, fog.dimensions));
        ground.Enumerate(
            (index, cell) =>
            {
                if (cell is null)
                    return;
                SetConnections(ground, cell, index);
                cell.InitHomeTileRender(true);
                cell.InitWallsAndTufts(true);
                if (dead.Get(index) is { } record)
                    MakeDead(cell.Object, death => death.InitFromSave(record, cell.Object));
                else if (fog.Get(index) != FogGroupID.NONE && camp.map.Death[index.x][index.y] is { DeadLevelValue: > 0 and var level })
                    MakeDead(cell.Object, death => death.InitDeadLevel(level, cell.Object, true));
                visibleIndices.Add(index);
            }
        );
        var reach = GetBounds(fog.dimensions);
        sea.Surround(
            Level.LevelHomeID,
            visibleIndices.ConvertAll(index => ground.Get(index)!),
            new Bounds(reach.Center, reach.Size / 2 + widestHalfView)
        );
    }

    private void LoadFog(MapData map, QVGrid<FogGroupID> fog)
    {
        var looks = FogLook.Of(map);
        foggedIndices.Clear();
        fog.Enumerate(
            (index, group) =>
            {
                if (group == FogGroupID.NONE)
                    return;
                var cloud = CreatePicture(FogTemplate, GetCenterPosition(index)).Get<FogCloud>()!;
                cloud.Join(looks.GetValueOrDefault(group), FogMap.IsPremiumLand(group));
                cloud.Dress(
                    index.x,
                    index.y,
                    (x, y) => fog.Get(new(x, y)) == FogGroupID.NONE && ground.Get(new(x, y)) is not null,
                    (x, y) => fog.Get(new(x, y)) == group
                );
                foggedIndices.Add(index);
            }
        );
    }

    private void SetUpCamera(QVIndex dimensions)
    {
        var camera = CameraManager.Instance!;
        InputManager.allowDrag = true;
        camera.InitFromSaveData(new SaveData_Camera { m_position = startPosition, m_orthographicSize = StartZoom });
        camera.SetUpForLevel(NearestZoom, FarthestZoom, false);
        camera.bounds = GetBounds(dimensions);
        camera.CheckForZoom();
        camera.StayInBounds();
        // In a young camp the starting point lies over fog, so the camera glides on to the open land.
        var middle = openIndices.Aggregate(Vector3.Zero, (sum, index) => sum + GetCenterPosition(index)) / openIndices.Count;
        camera.SwoopTo(middle.X, middle.Y, null, GlideSpeed);
    }
}
