namespace Zuvivi.Tools.Contents;

/// <summary>The form of the fourth premium land's price.</summary>
[RemoteValue(RemoteConfig.LevelHomeFourPremiumLand)]
internal sealed record LandPriceForm(string? type, int value) : IRemoteValue
{
    public void Check(RemoteCheck check) => check.Require(type is { Length: > 0 } && value > 0, "type or value is missing");
}
