namespace Zuvivi.Content;

/// <summary>What the app must know before its services start.</summary>
public sealed record QVAppConfig(string? QVAppID = null, Action? OnDeleteDataFromDeviceCallback = null, QVMode? Mode = null)
{
    public bool Validate() => !QVAppID.IsNullOrEmpty();
}
