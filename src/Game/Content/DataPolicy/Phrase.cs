/*
 * Names each text of the data-policy dialogs once, so that the translators that store a text and
 * the callers of GetPhrase that ask for it use the same key. The part before the last underscore
 * tells the dialog, the rest the element in it. Because nameof makes each value equal to its
 * constant's name, renaming a constant also changes the key, and documents read by
 * SetTranslationsFromJSON that still use the old name are then ignored for that text. A new key
 * needs an entry in each translator, or GetPhrase returns the name in braces.
 */
namespace Zuvivi.Content;

/// <summary>The keys of the data-policy texts.</summary>
public static class Phrase
{
    public const string Notice_Title = nameof(Notice_Title);
    /// <summary>
    /// Takes one argument, {0}: whose terms and policy the player accepts.
    /// </summary>
    public const string Notice_BodyForNewPlayers = nameof(Notice_BodyForNewPlayers);
    /// <summary>
    /// Takes two arguments in this order: {0} is what has joined, {1} is whose games it joined.
    /// Swapping them still formats, but reverses the meaning.
    /// </summary>
    public const string Notice_BodyForExistingPlayers = nameof(Notice_BodyForExistingPlayers);
    public const string Notice_Accept = nameof(Notice_Accept);
    public const string Consent_Title = nameof(Consent_Title);
    /// <summary>
    /// Takes one argument, {0}: who wants to show the ads. The text names both consent buttons by
    /// their labels.
    /// </summary>
    public const string Consent_Body = nameof(Consent_Body);
    public const string Consent_Accept = nameof(Consent_Accept);
    public const string Consent_Deny = nameof(Consent_Deny);
    public const string Consent_Ok = nameof(Consent_Ok);
    public const string Consent_On = nameof(Consent_On);
    public const string Consent_Off = nameof(Consent_Off);
    public const string ShowMyData_Title = nameof(ShowMyData_Title);
    public const string ShowMyData_Body = nameof(ShowMyData_Body);
    public const string ShowMyData_EmailTitle = nameof(ShowMyData_EmailTitle);
    /// <summary>
    /// The French, Italian, Japanese, Korean and Russian texts equal those of Confirmation_Title,
    /// so reword both together.
    /// </summary>
    public const string ShowMyData_EnterCode = nameof(ShowMyData_EnterCode);
    public const string ShowMyData_Submit = nameof(ShowMyData_Submit);
    public const string ShowMyData_EmailMessage = nameof(ShowMyData_EmailMessage);
    public const string PrivacySettings_TermsOfService = nameof(PrivacySettings_TermsOfService);
    /// <summary>
    /// Despite the name, the texts in those five languages are the name of the privacy policy, the
    /// same as the link label in the notices.
    /// </summary>
    public const string PrivacySettings_PrivacySettings = nameof(PrivacySettings_PrivacySettings);
    public const string PrivacySettings_DeleteMyData = nameof(PrivacySettings_DeleteMyData);
    public const string PrivacySettings_ShowMyData = nameof(PrivacySettings_ShowMyData);
    public const string PrivacySettings_ChangeConsentStatus = nameof(PrivacySettings_ChangeConsentStatus);
    public const string DeleteMyData_Title = nameof(DeleteMyData_Title);
    public const string DeleteMyData_Body = nameof(DeleteMyData_Body);
    public const string DeleteMyData_ConfirmationBody = nameof(DeleteMyData_ConfirmationBody);
    public const string DeleteMyData_Yes = nameof(DeleteMyData_Yes);
    public const string DeleteMyData_Cancel = nameof(DeleteMyData_Cancel);
    /// <summary>
    /// The second step of the deletion has keys of its own, though its title, question and buttons
    /// read like the first step's; only the body differs.
    /// </summary>
    public const string DeleteMyDataConfirmation_Title = nameof(DeleteMyDataConfirmation_Title);
    public const string DeleteMyDataConfirmation_Body = nameof(DeleteMyDataConfirmation_Body);
    public const string DeleteMyDataConfirmation_ConfirmationBody = nameof(DeleteMyDataConfirmation_ConfirmationBody);
    public const string DeleteMyDataConfirmation_Yes = nameof(DeleteMyDataConfirmation_Yes);
    public const string DeleteMyDataConfirmation_Cancel = nameof(DeleteMyDataConfirmation_Cancel);
    public const string DeletedData_Title = nameof(DeletedData_Title);
    public const string DeletedData_Body = nameof(DeletedData_Body);
    public const string DeletedData_Ok = nameof(DeletedData_Ok);
    public const string Success_Title = nameof(Success_Title);
    public const string Success_Body = nameof(Success_Body);
    public const string Success_Ok = nameof(Success_Ok);
    public const string Confirmation_Title = nameof(Confirmation_Title);
    public const string Confirmation_Body = nameof(Confirmation_Body);
    public const string Confirmation_Code = nameof(Confirmation_Code);
    public const string Confirmation_RequestNewCode = nameof(Confirmation_RequestNewCode);
    public const string Confirmation_Submit = nameof(Confirmation_Submit);
    public const string Confirmation_CodeMessage = nameof(Confirmation_CodeMessage);
    public const string Error_Title = nameof(Error_Title);
    public const string Error_Body = nameof(Error_Body);
    public const string Error_Ok = nameof(Error_Ok);
    public const string Connection_Error_Title = nameof(Connection_Error_Title);
    public const string Connection_Error_Body = nameof(Connection_Error_Body);
    public const string Connection_Error_Ok = nameof(Connection_Error_Ok);
}
