namespace Zuvivi.Scenes;

/// <summary>The monthly pass and the panels around its gold pass.</summary>
internal static class PassScenes
{
    [Scene("pass-start")]
    public static void Start() => Open(month: 4, level: 0, claimed: 0, isGold: false);

    [Scene("pass")]
    public static void Halfway() => Open(month: 12, level: 12, claimed: 11, isGold: false);

    [Scene("pass-complete")]
    public static void Complete() => Open(month: 10, level: 30, claimed: 30, isGold: true);

    [Scene("pass-gold-card")]
    public static void GoldCard() => Open(month: 12, level: 12, claimed: 11, isGold: false, "UIPanel_GoldPassCard");

    [Scene("pass-end-tip")]
    public static void EndTip() => Open(month: 12, level: 12, claimed: 11, isGold: false, "UIPanel_BattlePassEndTip");

    [Scene("pass-gold-dialog", Backdrop.Garden)]
    public static void Dialog() =>
        UIManager.Instance!.OpenUIPanel(
            new UIPanelData_BuyFindTreasureGoldPass(
                LocalizedText.Get("OtherSystem/GoldPass/Title"),
                LocalizedText.Get("TaskResult/UnPayBattlePass"),
                false,
                true,
                false,
                "",
                null,
                null
            )
        );

    private static void Open(int month, int level, int claimed, bool isGold, string panel = "UIPanel_BattlePass")
    {
        bool[] claims = [.. Enumerable.Repeat(true, claimed)];
        BattlePassActivity.Instance.InitFromSaveData(
            new SaveData_BattlePassActivity
            {
                monthly = month,
                curentLevel = level,
                nextLevelTimesDoneSoFar = level * 3 % 40,
                receiveNormal = claims,
                receivePay = isGold ? claims : [],
                isPayGoldPass = isGold,
            }
        );
        UIManager.Instance!.OpenUIPanel(panel);
    }
}
