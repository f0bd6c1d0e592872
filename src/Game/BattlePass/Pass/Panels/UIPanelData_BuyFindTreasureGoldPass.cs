namespace Zuvivi.BattlePass;

/// <summary>A general dialog about the gold pass. The first flag that is set chooses its layout.</summary>
public sealed class UIPanelData_BuyFindTreasureGoldPass(
    string titleStr,
    string bodyStr,
    bool isShowGoldPassCost,
    bool isShowGoldPassInfo,
    bool isShowMission,
    string costStr,
    Action? buyCB,
    Action? quitCB
) : ModalDialogDefinition("UIPanel_BuyFindTreasureGoldPass")
{
    public string titleStr { get; } = titleStr;

    public string bodyStr { get; } = bodyStr;

    public bool isShowGoldPassCost { get; } = isShowGoldPassCost;

    public bool isShowGoldPassInfo { get; } = isShowGoldPassInfo;

    public bool isShowMission { get; } = isShowMission;

    public string costStr { get; } = costStr;

    public Action? buyCB { get; } = buyCB;

    public Action? quitCB { get; } = quitCB;
}
