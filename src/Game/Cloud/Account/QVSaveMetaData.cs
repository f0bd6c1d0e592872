namespace Zuvivi.Cloud;

/// <summary>What is compared of a game in the backend account.</summary>
public sealed record QVSaveMetaData(DateTime date, int stars, int zuviviPower, string? appVersion, string? friendTag)
{
    public override string ToString() =>
        FormattableString.Invariant($"[QVSaveMetaData: date={date}, stars={stars}, zuviviPower={zuviviPower}, appVersion={appVersion}]");
}
