namespace Zuvivi.Content;

/// <summary>What the player answered about personalised ads.</summary>
public enum ConsentStatus
{
    NO_RESPONSE,
    ACCEPT,
    DENY,
}
