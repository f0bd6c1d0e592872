namespace Zuvivi.Ads;

/// <summary>The offer of the boat or the bottle.</summary>
public sealed class UIPanelData_BoatAD(
    UIPanelData_BoatAD.BoatType boatType,
    string titleStr,
    List<RewardItem> normalReward,
    List<RewardItem> totalReward,
    Action? finishCB
) : ModalDialogDefinition("UIPanel_BoatAD")
{
    public enum BoatType
    {
        Boat,
        Bottle,
    }

    public BoatType boatType { get; } = boatType;

    public string titleStr { get; } = titleStr;

    /// <summary>Paid for one show.</summary>
    public List<RewardItem> normalReward { get; } = normalReward;

    /// <summary>Paid for a full progress bar.</summary>
    public List<RewardItem> totalReward { get; } = totalReward;

    /// <summary>Called when a show was seen to its end.</summary>
    public Action? finishCB { get; } = finishCB;
}
