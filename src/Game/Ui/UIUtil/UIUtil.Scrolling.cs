namespace Zuvivi.Ui;

// Bringing scroll views to a place, and pictures.
public static partial class UIUtil
{
    /// <summary>Springs to a part of the way: 0 is left or top, 1 right or bottom; anything else the content's own beginning.</summary>
    public static void ScrollViewMoveToValueWithSpring(ScrollView view, float xValue, float yValue, float strength)
    {
        view.InvalidateBounds();
        var content = view.Bounds;
        if (content.Width == 0 || content.Height == 0)
            return;
        var clip = view.Panel.ClipRegion;
        var soft = view.Panel.Clipping == PanelClip.Soft ? view.Panel.Softness : default;
        float right = content.Right - clip.Z / 2 + soft.X;
        float left = content.X + clip.Z / 2 - soft.X;
        float top = content.Top - clip.W / 2 + soft.Y;
        float bottom = content.Y + clip.W / 2 - soft.Y;
        float x = Part(xValue, view.ContentPivot.X);
        float y = Part(yValue, 1 - view.ContentPivot.Y);
        var place = view.LocalPosition;
        if (view.CanMoveHorizontally)
            place.X = clip.X - (left + x * (right - left)) + place.X;
        if (view.CanMoveVertically)
            place.Y = clip.Y - (top + y * (bottom - top)) + place.Y;
        PanelSpring.Begin(view.Panel, new Vector3(MathF.Round(place.X), MathF.Round(place.Y), place.Z), strength);

        static float Part(float value, float own) => Math.Clamp(value is < 0 or > 1 ? own : value, 0, 1);
    }

    public static void UIScrollViewCenterOnTarget(ScrollView? view, SceneObject target, float strength, Action? finishCB = null) =>
        UIScrollViewCenterOnTargetWorldPosition(view, target.Position, strength, finishCB);

    /// <summary>Springs so that a place comes to the middle of the view.</summary>
    public static void UIScrollViewCenterOnTargetWorldPosition(ScrollView? view, Vector3 position, float strength, Action? finishCB = null)
    {
        if (!view.Exists())
        {
            Session.Log.Error("mScrollView.panel is null.");
            return;
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        view.Panel.GetWorldCorners(corners);
        var way = view.Object.PointToLocal(position) - view.Object.PointToLocal((corners[0] + corners[2]) / 2);
        var to = view.LocalPosition - new Vector3(view.CanMoveHorizontally ? way.X : 0, view.CanMoveVertically ? way.Y : 0, 0);
        PanelSpring.Begin(view.Panel, new Vector3(MathF.Round(to.X), MathF.Round(to.Y), MathF.Round(to.Z)), strength, finishCB);
    }

    /// <summary>True in the upper half of a panel, and on its middle line.</summary>
    public static bool JustifyUI_InUp(ClipPanel panel, SceneObject transform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        panel.GetWorldCorners(corners);
        return transform.Position.Y >= (corners[0].Y + corners[1].Y) / 2;
    }

    /// <summary>A player's picture. The name comes from other players: only the game's own pictures are ever looked for.</summary>
    public static Texture? GetProfileTexture(string? profile)
    {
        if (string.IsNullOrEmpty(profile))
            Session.Log.Warning("string is null or empty");
        return Resources.Load<Texture>(KitPortrait.IsKnown(profile) ? profile! : Consts.playerDefaultAvator);
    }
}
