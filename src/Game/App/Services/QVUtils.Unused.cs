namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class QVUtils
{
    public static string GetFramesPerSecond() => My.Counter.OrNone()?.FramePerSecond ?? "";

    public static string GenerateRandomPlayerName()
    {
        string name =
            LocalizedText.Get(k_zuviviNameBaseLocKey + Session.Random.Next(k_maxZuviviNameIndex + 1)).Replace("\"", "")
            + Guid.NewGuid().ToString()[..8];
        return name.Length > longestName ? name[..longestName] : name;
    }

    /// <summary>Tells the player how many gems were credited. Those of a daily pass are collected next.</summary>
    public static void ShowGemsAwardedPopup(int gemAmount, int coinAmount, int stoneAmount, bool is30DayOffer)
    {
        string header = WithAmount(LocalizedText.GemCredit_Header);
        string body = WithAmount(is30DayOffer ? LocalizedText.GemCredit_Friends_Body : LocalizedText.GemCredit_Body);
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(header, body, LocalizedText.Button_Okay, true, Closed),
            ShowUIType.AddFirst
        );

        string WithAmount(string text) => text.Replace("{0}", gemAmount.ToThousandthString(), StringComparison.Ordinal);

        void Closed()
        {
            if (is30DayOffer && DailyPass.GetSaveDataObject() is not null)
                UIManager.Instance?.OpenUIPanel("UIPanel_DailyPassCollect", UILayer.PopupNear, ShowUIType.AddFirst);
        }
    }
}
