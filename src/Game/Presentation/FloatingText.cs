namespace Zuvivi.Presentation;

/// <summary>A text that pops up, climbs and goes.</summary>
[Pending]
public sealed partial class FloatingText : Component
{
    public bool Done => true;

    public void Init(float climb, float drift, float tilt, float finalSize)
    {
    }

    public void StopAndResetParams()
    {
    }

    /// <summary>What happens at its end in place of its destruction.</summary>
    public void AddCustonmDestroyFunc(Action? destroy)
    {
    }

    public static void CreateDeathHealedPointsText(int points, Vector3 at)
    {
    }

    public static void CreateZuviviPowerUpAtLocation(Vector3 at, int delta)
    {
    }

    /// <summary>A floating text to fill in; none while there is no template for it.</summary>
    public static SceneObject? CreateTextObject(InfoTextColorID color) => null;

    public static void InitTextToggler(SceneObject text, string shown)
    {
    }

    public static void FinishCreation(SceneObject obj, string text, TextTypeID type, Vector3 at, float scale, float climb, float drift, float time, bool inUI)
    {
    }
}
