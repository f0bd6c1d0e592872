namespace Zuvivi.App;

/// <summary>Small helpers of the app.</summary>
public static partial class QVUtils
{
    private const string k_zuviviNameBaseLocKey = "ZuviviName/Name_";
    private const int k_maxZuviviNameIndex = 277;
    private const int longestName = 20;

    private static State My => Session.Of<State>();

    public static void CreateFPSCounter() =>
        My.Counter = new SceneObject("_vesk_fps_counter") { StaysOnSceneChange = true }.Add<FPSCounterMB>();

    /// <summary>Below 0, 0 or above 0 as the first version is lower, equal or higher. Other texts than versions raise an error.</summary>
    public static int CompareAppVersions(string? a, string? b) => Parse(a).CompareTo(Parse(b));

    private static Version Parse(string? text) => Version.Parse(text.IsNullOrEmpty() ? AppSettings.version : text);

    private sealed class State
    {
        public FPSCounterMB? Counter;
    }
}
