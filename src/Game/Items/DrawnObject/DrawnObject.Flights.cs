using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Collected items fly to their HUD counter.
public partial class DrawnObject
{
    private const float Spread = 1.5f;
    private const float SpreadDelay = 0.1f;
    private const float SpreadTime = 0.5f;
    private const float WorldFlightSpeed = 27;
    private const float UiFlightSpeed = 1.5f;

    private MetaCell? autoSortAnchorCellTarget;
    private SceneObject? m_uiTarget, m_worldTarget;

    /// <summary>What happens when it arrives.</summary>
    public Action? m_hitUICallback { get; private set; }

    public void TryFlyToUIAtScreenLocation(SceneObject? uiTarget, Action? hitUICallback)
    {
        if (!IsTaken)
            TryFlyToUIAtScreenLocationByDrawnOnly(uiTarget, hitUICallback);
    }

    /// <summary>The same for icon copies, without the state checks.</summary>
    public void TryFlyToUIAtScreenLocationByDrawnOnly(SceneObject? uiTarget, Action? hitUICallback)
    {
        (m_uiTarget, m_hitUICallback) = (uiTarget, hitUICallback);
        SetMatchState(FlyingToUI);
    }

    public void TryFlyToUIAtWorldLocation(SceneObject? worldTarget, Action? hitUICallback)
    {
        if (IsTaken)
            return;
        (m_worldTarget, m_hitUICallback) = (worldTarget, hitUICallback);
        SetMatchState(FlyingToWorld);
    }

    public void Update_FlyingToWorld()
    {
        var way = Globals.Vec2(m_worldTarget.OrNone()?.Position ?? Position3D) - Position2D;
        var step = Direction(way) * (WorldFlightSpeed * Session.Clock.FrameTime);
        if (way.Length() > step.Length())
        {
            MoveRootPosition(step);
            return;
        }
        m_hitUICallback?.Invoke();
        TrySetToSetToDying(DeathReasonID.ReachedTarget, instakillOverride: true, ShrinkSeconds);
    }

    public void Update_FlyingToUI()
    {
        var way = m_uiTarget.Exists() ? Globals.Vec2(GuiManager.GetWorldPositionOfGUI(m_uiTarget)) - Position2D : default;
        var step = Direction(way) * (UiFlightSpeed * CameraManager.ScreenWidthHeightFactorInWorldCoords * Session.Clock.FrameTime);
        if (way.Length() > step.Length())
            MoveRootPosition(step);
        else if (m_hitUICallback is { } arrived)
            arrived();
        else
            TrySetToSetToDying(DeathReasonID.ReachedTarget, instakillOverride: true, ShrinkSeconds);
    }

    public static void DelayFlyToUI(DrawnObject item, float delayTime, SceneObject? targetObj) => DelayInvoke.DelayDo(() =>
    {
        if (!item.Exists())
            return;
        Flasher.FlashWhite(item);
        item.TryFlyToUIAtScreenLocation(targetObj, () => item.DestroyDrawnObject(DeathReasonID.ReachedTarget));
    }, delayTime);

    /// <summary>Creates a score object that jumps out of a position, rests for a moment, and flies to its counter.</summary>
    public static void CreateScoreObj(Vector3 spawnPos, string templateName, SceneObject? icon)
    {
        if (Create(templateName) is not { } item)
            return;
        item.SetRootPosition(spawnPos);
        item.m_root.LocalScale = Vector3.One;
        var target = new Vector2(spawnPos.X + Leap(), spawnPos.Y + Leap());
        DelayInvoke.DelayDo(() =>
        {
            if (item.Exists())
                Tween.MoveTo_Root(item, "ScoreLeap", SpreadTime, target.X, target.Y);
        }, SpreadDelay);
        DelayInvoke.DelayDo(() =>
        {
            if (!item.Exists())
                return;
            if (Game.InAHomeArea)
                DelayFlyToUI(item, SpreadTime, icon.OrNone() is { ActiveInHierarchy: true } shown ? shown : CommonUISystem.StoneBarIcon);
            else if (Game.InAnEventArea)
                DelayFlyToUI(item, SpreadTime, CommonUISystem.ExitEventButton);
        }, SpreadDelay + SpreadTime);

        static float Leap() => Globals.Random(-Spread, Spread) is var way && way < 0 ? way - 0.5f : way + 0.5f;
    }

    public static DrawnObject? CreateLeafPointObj(string leafObjName, Vector3 leafBuildPos, ScoreActivityType type)
    {
        if (leafObjName.Length == 0 || Create(leafObjName) is not { } item)
            return null;
        item.SetRootPosition(leafBuildPos.X, leafBuildPos.Y - 0.2f, 0);
        item.SwoopOffGridTo(leafBuildPos.X, leafBuildPos.Y + 0.3f, showGreenArrow: false, userDirected: false);
        LeafActivityManager.Instance.ScoreUpdateOneDay(type, item.Definition?.LeafActivityObjPoint ?? 0);
        return item;
    }
}
