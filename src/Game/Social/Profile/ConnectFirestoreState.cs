namespace Zuvivi.Social;

/// <summary>The sign-in that is under way.</summary>
public enum ConnectFirestoreState
{
    Idle,
    QVLoginLoading,
    FBLoginLoading,
    AnonymousLoginLoading,
    APPLELoginLoading,
}
