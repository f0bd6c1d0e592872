namespace Zuvivi.Social;

/// <summary>The owner of the camp that is being visited.</summary>
public sealed class VisitUserData
{
    public VisitUserData(SaveData_RankUserExtraInfo info) =>
        (userExtraInfo, avatarUrl, gardenName, homeZuviviPower) = (info, info.avatarUrl, info.campName, info.elfPower);

    public VisitUserData(SaveData_PlayerMetaData meta) =>
        (userExtraInfo, avatarUrl, gardenName, homeZuviviPower) = (
            meta.userExtraInfo,
            meta.avatarUrl ?? "",
            meta.gardenName ?? "",
            meta.homeZuviviPower
        );

    public SaveData_RankUserExtraInfo? userExtraInfo { get; }

    public string avatarUrl { get; }

    public string gardenName { get; }

    public int homeZuviviPower { get; }
}
