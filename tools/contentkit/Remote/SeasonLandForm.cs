namespace Zuvivi.Tools.Contents;

/// <summary>The form of the season land's switch.</summary>
[RemoteValue(RemoteConfig.ScoresActivity)]
internal sealed record SeasonLandForm(bool? Show) : IRemoteValue
{
    public void Check(RemoteCheck check) => check.Require(Show is not null, "show is missing");
}
