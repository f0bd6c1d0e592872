namespace Zuvivi.Tools.Contents;

/// <summary>The form of skipping a star goal for a show.</summary>
[RemoteValue(RemoteConfig.StarAD)]
internal sealed record StarShowForm(bool show, int times, int reducegems) : IRemoteValue
{
    public void Check(RemoteCheck check) => check.Require(!show || (times > 0 && reducegems > 0), "times and reducegems lie above 0");
}
