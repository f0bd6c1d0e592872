namespace Zuvivi.Tools.Contents;

/// <summary>The form of the season puzzle's switch.</summary>
[RemoteValue(Key)]
internal sealed record SeasonPuzzleForm(bool? IsOpen) : IRemoteValue
{
    public const string Key = "configs/" + SeasonPuzzleMgr.ConfigName;

    public void Check(RemoteCheck check) => check.Require(IsOpen is not null, "IsOpen is missing");
}
