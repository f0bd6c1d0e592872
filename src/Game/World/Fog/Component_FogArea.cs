namespace Zuvivi.Worlds;

/// <summary>
/// A fog area: its clouds, and the sign over them that shows what opens it. It stands on the sign's item.
/// </summary>
public sealed partial class Component_FogArea : Component
{
    private const float k_fogVerticalNudge = 0.4f;
    private const FogGroupID WideHoleBeforeIt = (FogGroupID)69;

    private readonly Dictionary<FogGroupID, Component_FogArea> m_fogAreaNeighbors = [];
    private SceneObject? m_areaRoot;

    /// <summary>Everything that belongs to one fog area.</summary>
    [Authored(Optional = true)]
    public SceneObject? InfoIcon { get; set; }

    [Authored(Optional = true)]
    public SceneObject? ExclamationIcon { get; set; }

    /// <summary>Lets the sign beat once the area can be opened.</summary>
    [Authored(Optional = true)]
    public Component_SceneObjBaseAnimTween? TweenPulser { get; set; }

    [Authored(Optional = true)]
    public Localization_TextObjectToggler? TextObjectToggler { get; set; }

    [Authored(Optional = true)]
    public Localization_TextObjectToggler? TapToUnlockToggler { get; set; }

    /// <summary>The sign.</summary>
    [SharesLife]
    public DrawnObject? m_drawnObject { get; private set; }

    /// <summary>What must be reached; null for an area that something else opens.</summary>
    public Goal? m_fogGoal { get; private set; }

    public FogGroupID m_fogGroup { get; private set; }

    /// <summary>The clouds that are left.</summary>
    public List<DrawnObject> Fog { get; } = [];

    public bool isKeyedFog { get; private set; }

    public bool isLeafActivityFog { get; private set; }

    /// <summary>The player has opened it with a tap.</summary>
    public bool isUnLock { get; private set; }

    /// <summary>Called once, when the area is made.</summary>
    public bool Init(FogGroupID fogID, Level currentLevel)
    {
        m_drawnObject = Object.Get<DrawnObject>();
        if (m_drawnObject is not null)
            m_drawnObject.IsFogArea = m_drawnObject.MakeImmuneToDeathOnCreation = true;
        m_fogGroup = fogID;
        m_fogGoal = currentLevel.FogGoals[fogID];
        if (FogMap.IsLeafActivity(fogID))
        {
            isLeafActivityFog = true;
            FogMap.LeafActivityCurFogAreas[fogID] = this;
            FogMap.LeafActivityCurFogGroupIDList.Add(fogID);
        }
        isKeyedFog = m_fogGoal is null;
        // Bought land may still be under fog after a restart, and its goal isn't saved.
        for (int i = 1; i <= PremiumLandManager.Count; i++)
            if (IsPremium(i) && PremiumLandManager.DidPurchasePremiumLand(i))
                m_fogGoal!.ForceComplete();
        UpdateCountText();
        UpdateIconAndTextColor();
        return true;
    }

    public void Add(DrawnObject fog) => Fog.Add(fog);

    /// <summary>Whether it covers that premium land, counted from 1.</summary>
    public bool IsPremium(int premiumIndex) =>
        m_fogGoal is { } goal && goal.GoalType == PremiumLandManager.GetGameActionTypeID(premiumIndex);

    public bool IsAnyPremiumType()
    {
        for (int i = 1; i <= PremiumLandManager.Count; i++)
            if (IsPremium(i))
                return true;
        return false;
    }

    /// <summary>Puts the sign over the middle of the clouds, and the clouds under one object.</summary>
    public void LockInFinalPosition()
    {
        if (m_drawnObject is null || Fog.Count == 0)
            return;
        Vector2 sum = default;
        int count = 0;
        foreach (var piece in Fog)
            for (int i = 0; i < (piece.Definition?.WidthInTiles ?? 1); i++)
            for (int j = 0; j < (piece.Definition?.HeightInTiles ?? 1); j++, count++)
                sum += piece.Position2D + new Vector2(i, j);
        var middle = sum / count;
        m_drawnObject.SetRootPosition(middle.X, middle.Y + k_fogVerticalNudge);
        if (!m_areaRoot.Exists())
        {
            m_areaRoot = Globals.CreateNewRoot();
            m_areaRoot.Name = "Component_FogArea_" + m_fogGroup;
            if (Fog[0].Root.Parent is { } parent)
                m_areaRoot.SetParent(parent);
            m_areaRoot.Position = new Vector3(middle, m_drawnObject.Z);
        }
        foreach (var piece in Fog)
            piece.Root.SetParent(m_areaRoot);
        PlaceSign();
    }

    /// <summary>Remembers the areas beside this one: they show their signs when it opens.</summary>
    public void FindNeighborFogAreas()
    {
        var map = Board.Instance!.m_fogMap!;
        foreach (var piece in Fog)
        {
            if (!TryGetCell(piece, "FindNeighbors()", out int x, out int y))
                continue;
            foreach (var (stepX, stepY) in directions)
                if (FirstFogBeside(map, x, y, stepX, stepY) is { } beside && beside != this)
                {
                    m_fogAreaNeighbors.TryAdd(beside.m_fogGroup, beside);
                    beside.m_fogAreaNeighbors.TryAdd(m_fogGroup, this);
                }
        }
    }

    private static readonly (int X, int Y)[] directions = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    // Water may lie between two areas.
    private Component_FogArea? FirstFogBeside(FogMap map, int x, int y, int stepX, int stepY)
    {
        int reach = m_fogGroup == WideHoleBeforeIt ? 10 : 4;
        for (int i = 1; i <= reach; i++)
        {
            x += stepX;
            y += stepY;
            if (!Board.Instance!.InBounds(x, y, false))
                return null;
            if (map.FoggedAt(x, y))
                return map.GetFogAreaAt(x, y);
        }
        return null;
    }

    private bool BordersOpenLand(int x, int y)
    {
        var board = Board.Instance!;
        int reach = m_fogGroup == WideHoleBeforeIt ? 9 : 3;
        foreach (var (stepX, stepY) in directions)
            for (int i = 1; i <= reach; i++)
            {
                int atX = x + stepX * i;
                int atY = y + stepY * i;
                if (!board.InBounds(atX, atY, false) || board.m_fogMap!.FoggedAt(atX, atY))
                    break;
                if (!board.OverNullCell(atX, atY))
                    return true;
            }
        return false;
    }

    private static bool TryGetCell(DrawnObject piece, string asker, out int x, out int y)
    {
        var grid = Board.MapWorldToGrid(piece.Position2D);
        (x, y) = ((int)grid.X, (int)grid.Y);
        if (Board.Instance!.InBounds(x, y, false))
            return true;
        GuiManager.ErrorMessage($"Fog is out of bounds in {asker}: {x},{y} guid: {piece.GUID_String}");
        return false;
    }
}
