namespace Zuvivi.App;

/// <summary>Small helpers of the app.</summary>
public static class QVUtils
{
    private const string k_zuviviNameBaseLocKey = "ZuviviName/Name_";
    private const int k_maxZuviviNameIndex = 277;
    private const int longestName = 20;

    private static State My => Session.Of<State>();

    public static void CreateFPSCounter() =>
        My.Counter = new SceneObject("_vesk_fps_counter") { StaysOnSceneChange = true }.Add<FPSCounterMB>();

    public static string GetFramesPerSecond() => My.Counter.OrNone()?.FramePerSecond ?? "";

    /// <summary>Below 0, 0 or above 0 as the first version is lower, equal or higher. Other texts than versions raise an error.</summary>
    public static int CompareAppVersions(string? a, string? b) => Parse(a).CompareTo(Parse(b));

    public static string GenerateRandomPlayerName()
    {
        string name = LocalizedText.Get(k_zuviviNameBaseLocKey + Session.Random.Next(k_maxZuviviNameIndex + 1)).Replace("\"", "")
            + Guid.NewGuid().ToString()[..8];
        return name.Length > longestName ? name[..longestName] : name;
    }

    /// <summary>Tells the player how many gems were credited. Those of a daily pass are collected next.</summary>
    public static void ShowGemsAwardedPopup(int gemAmount, int coinAmount, int stoneAmount, bool is30DayOffer)
    {
        string header = WithAmount(LocalizedText.GemCredit_Header);
        string body = WithAmount(is30DayOffer ? LocalizedText.GemCredit_Friends_Body : LocalizedText.GemCredit_Body);
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(header, body, LocalizedText.Button_Okay, true, Closed), ShowUIType.AddFirst);

        string WithAmount(string text) => text.Replace("{0}", gemAmount.ToThousandthString(), StringComparison.Ordinal);

        void Closed()
        {
            if (is30DayOffer && DailyPass.GetSaveDataObject() is not null)
                UIManager.Instance?.OpenUIPanel("UIPanel_DailyPassCollect", UILayer.PopupNear, ShowUIType.AddFirst);
        }
    }

    private static Version Parse(string? text) => Version.Parse(text.IsNullOrEmpty() ? AppSettings.version : text);

    private sealed class State
    {
        public FPSCounterMB? Counter;
    }
}
