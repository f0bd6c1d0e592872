namespace Zuvivi.Worlds;

// Where the land ends, a wall goes down to the water and grass hangs over the edge.
public sealed partial class Cell
{
    private const string DefaultWall = "TileUnder_0";
    private const int Sides = 4;

    private readonly SceneObject?[] m_tufts = new SceneObject?[Sides];
    private SceneObject? m_wall;

    /// <summary>Where the wall hangs; a cell without it never shows one.</summary>
    [Authored]
    public SceneObject? VerticalFaceLocator { get; set; }

    /// <summary>A wall other than the usual one.</summary>
    [Authored(Optional = true)]
    public SceneObject? VerticalFaceTemplateOverride { get; set; }

    /// <summary>Where tufts grow: up, right, down, left.</summary>
    [Authored]
    public SceneObject?[]? TuftLocators { get; set; }

    /// <summary>The tufts for those places.</summary>
    [Authored]
    public SceneObject?[]? TuftTemplates { get; set; }

    /// <summary>Grass grows over open edges.</summary>
    public static bool m_onTufts
    {
        get => Session.Of<Edges>().HaveTufts;
        set => Session.Of<Edges>().HaveTufts = value;
    }

    /// <summary>Adds walls and tufts to open edges, and removes them where land has joined.</summary>
    public void InitWallsAndTufts(bool isHomeArea)
    {
        if (isHomeArea && IsPlainAtHome)
        {
            m_wall.OrNone()?.SetActive(false);
            foreach (var tuft in m_tufts)
                tuft.OrNone()?.SetActive(false);
            return;
        }
        bool hasChanged = UpdateWall();
        hasChanged |= UpdateTufts();
        if (hasChanged && Dead)
            DeathComponent!.UpdateRendererSetAndAlignVisuals();
        Object.Get<Ground>()?.Dress(m_wall, m_tufts);
        FillDeathColor.OrNone()?.UpdateRendererSetAndAlignVisuals();
    }

    // The camp's default theme has its edges in the background picture.
    private bool IsPlainAtHome => RemoteConfig.Instance.IsUseDefault || RemoteConfig.Instance.IsUseDress1 && m_yIndex < 0;

    private bool UpdateWall()
    {
        if (Game.InAHomeArea && IsPlainAtHome)
            return true;
        if (!VerticalFaceLocator.Exists())
            return false;
        if (m_left is not null && m_down is not null)
        {
            if (!m_wall.Exists())
                return false;
            m_wall.SetActive(false);
            return true;
        }
        if (!m_wall.Exists())
            m_wall = VerticalFaceTemplateOverride is { } other
                ? Globals.CreateFromSceneObject(other, VerticalFaceLocator)
                : Globals.CreateFromTemplate(DefaultWall, VerticalFaceLocator);
        m_wall?.SetActive(true);
        return true;
    }

    private bool UpdateTufts()
    {
        if (!m_onTufts || TuftLocators is not { Length: > 0 } locators || TuftTemplates is not { Length: > 0 } templates)
            return false;
        if (locators.Length != Sides || templates.Length != Sides)
        {
            GuiManager.ErrorMessage(
                $"Cell {Name} has the wrong number of tuft locators or tuft templates: {locators.Length} and {templates.Length}, not {Sides}."
            );
            return false;
        }
        bool hasChanged = false;
        ReadOnlySpan<Cell?> neighbors = [m_up, m_right, m_down, m_left];
        for (int side = 0; side < Sides; side++)
        {
            if (neighbors[side] is null)
            {
                if (!m_tufts[side].Exists())
                    m_tufts[side] = Globals.CreateFromSceneObject(templates[side], locators[side]);
                m_tufts[side]?.SetActive(true);
                hasChanged = true;
            }
            else if (m_tufts[side].Exists())
            {
                m_tufts[side]!.SetActive(false);
                hasChanged = true;
            }
        }
        if (m_left is not null && m_wall.Exists() && RemoteConfig.Instance.IsUseDress1)
            foreach (var piece in m_wall.Children)
                piece.SetActive(false);
        return hasChanged;
    }

    private sealed class Edges
    {
        public bool HaveTufts = true;
    }
}
