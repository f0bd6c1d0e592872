namespace Zuvivi.Ui;

/// <summary>Detects taps outside an object.</summary>
internal static class ExternalTap
{
    /// <summary>True when what the pointer is on is neither this object nor part of it, nor marked as modal.</summary>
    public static bool IsOutside(SceneObject of) =>
        Touches.HitAt(Input.Pointer) is not { } touched
        || !touched.IsWithin(of) && touched.Get<Component_IsModal>() is null && touched.Parent?.Get<Component_IsModal>() is null;

    public static void CountHandler(int delta) =>
        Game.NumAndroidBackButtonHandlersShowing = Math.Max(Game.NumAndroidBackButtonHandlersShowing + delta, 0);
}
