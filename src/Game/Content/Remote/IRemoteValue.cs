namespace Zuvivi.Content;

/// <summary>The form of a remote value: its public members are those of the JSON. See <see cref="RemoteValueAttribute"/>.</summary>
public interface IRemoteValue
{
    void Check(RemoteCheck check);
}
