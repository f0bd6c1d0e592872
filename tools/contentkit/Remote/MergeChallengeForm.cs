using System.Globalization;

namespace Zuvivi.Tools.Contents;

/// <summary>The form of the merge challenge's switch, gates and pass.</summary>
[RemoteValue(RemoteConfig.MergeChallenge)]
internal sealed record MergeChallengeForm(
    string? localVerson,
    string? startTime,
    bool open_State,
    int begin_ElfPower,
    int open_ElfPower,
    bool plus_State,
    string? payID,
    double price
) : IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Require(Version.TryParse(localVerson, out _), "localVerson is no version");
        check.Require(DateTime.TryParse(startTime, CultureInfo.InvariantCulture, out _), "startTime is no date");
        check.Expect(begin_ElfPower <= open_ElfPower, "it is announced (begin_ElfPower) before it opens (open_ElfPower)");
        check.Price(payID);
    }
}
