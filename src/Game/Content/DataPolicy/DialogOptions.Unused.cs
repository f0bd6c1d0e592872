namespace Zuvivi.Content;

/// <summary>Variants of a consent dialog.</summary>
public enum DialogOptions
{
    SHOW_WITH_ALLOW_DENY,
    EXISTING_PLAYER_FIRST_TIME_AFTER_Tolmira,
    SKIP_CONSENT,
    CONFIRMATION_EMAIL,
    SHOW_ENTER_EMAIL_ERROR,
    CONSENT_STATUS,
    CONNECTION_ERROR,
}
