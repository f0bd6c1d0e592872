namespace Zuvivi.Content;

/// <summary>The data-policy texts in English.</summary>
public sealed class EN : Translator
{
    public EN()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Welcome",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"To play, please accept the {Link(TermsLink, "Terms of Service")} and the {Link(PrivacyLink, "Privacy Policy")} of {{0}}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} has joined the games of {{1}}. Please accept the {Link(TermsLink, "Terms of Service")} and the {Link(PrivacyLink, "Privacy Policy")}."
                ),
                [Phrase.Notice_Accept] = "Accept",
                [Phrase.Consent_Title] = "Personalised ads",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} would like to show you {Link(AdsLink, "personalised ads")}. Choose “Accept” to agree and confirm that you are at least 16, or else “Decline”."
                ),
                [Phrase.Consent_Accept] = "Accept",
                [Phrase.Consent_Deny] = "Decline",
                [Phrase.Consent_Ok] = "OK",
                [Phrase.Consent_On] = "On",
                [Phrase.Consent_Off] = "Off",
                [Phrase.ShowMyData_Title] = "Show my data",
                [Phrase.ShowMyData_Body] = Body("We will send a copy of your data to your e-mail address."),
                [Phrase.ShowMyData_EmailTitle] = "E-mail address",
                [Phrase.ShowMyData_EnterCode] = "Enter code",
                [Phrase.ShowMyData_Submit] = "Submit",
                [Phrase.ShowMyData_EmailMessage] = "This address isn't valid.",
                [Phrase.PrivacySettings_TermsOfService] = "Terms of Service",
                [Phrase.PrivacySettings_PrivacySettings] = "Privacy Policy",
                [Phrase.PrivacySettings_DeleteMyData] = "Delete my data",
                [Phrase.PrivacySettings_ShowMyData] = "Show my data",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Change consent",
                [Phrase.DeleteMyData_Title] = "Delete my data",
                [Phrase.DeleteMyData_Body] = Body("All your progress will be lost."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("Do you really want to go on?"),
                [Phrase.DeleteMyData_Yes] = "Yes",
                [Phrase.DeleteMyData_Cancel] = "Cancel",
                [Phrase.DeleteMyDataConfirmation_Title] = "Delete my data",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("Deletion can't be undone."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("Do you really want to go on?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Yes",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Cancel",
                [Phrase.DeletedData_Title] = "Deletion requested",
                [Phrase.DeletedData_Body] = Body("Your request is queued. Restart the game to play again."),
                [Phrase.DeletedData_Ok] = "OK",
                [Phrase.Success_Title] = "Done",
                [Phrase.Success_Body] = Body("Your address is verified. We will send you the copy."),
                [Phrase.Success_Ok] = "OK",
                [Phrase.Confirmation_Title] = "Enter code",
                [Phrase.Confirmation_Body] = Body("Enter the code from our e-mail."),
                [Phrase.Confirmation_Code] = "Code",
                [Phrase.Confirmation_RequestNewCode] = "Request a new code",
                [Phrase.Confirmation_Submit] = "Submit",
                [Phrase.Confirmation_CodeMessage] = "This code isn't valid.",
                [Phrase.Error_Title] = "Error",
                [Phrase.Error_Body] = Body("The request failed. Please try again later."),
                [Phrase.Error_Ok] = "OK",
                [Phrase.Connection_Error_Title] = "No connection",
                [Phrase.Connection_Error_Body] = Body("An internet connection is needed."),
                [Phrase.Connection_Error_Ok] = "OK",
            }
        ) { }

    public override SupportedLanguage Language => SupportedLanguage.EN;
}
