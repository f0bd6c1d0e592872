namespace Zuvivi.Tutorial;

/// <summary>The scripted opening.</summary>
[Pending]
public static partial class GuidePlayManager
{
    public static bool PauseSimulate => false;

    public static bool IsNoPlay => true;
}
