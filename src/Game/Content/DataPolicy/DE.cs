namespace Zuvivi.Content;

/// <summary>The data-policy texts in German.</summary>
public sealed class DE : Translator
{
    public DE()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Willkommen",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"Bitte akzeptiere zum Spielen die {Link(TermsLink, "Nutzungsbedingungen")} und die {Link(PrivacyLink, "Datenschutzerklärung")} von {{0}}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} gehört jetzt zu den Spielen von {{1}}. Bitte akzeptiere die {Link(TermsLink, "Nutzungsbedingungen")} und die {Link(PrivacyLink, "Datenschutzerklärung")}."
                ),
                [Phrase.Notice_Accept] = "Akzeptieren",
                [Phrase.Consent_Title] = "Personalisierte Werbung",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} möchte dir {Link(AdsLink, "personalisierte Werbung")} zeigen. Mit „Akzeptieren“ stimmst du zu und bestätigst, mindestens 16 zu sein. Wähle sonst „Ablehnen“."
                ),
                [Phrase.Consent_Accept] = "Akzeptieren",
                [Phrase.Consent_Deny] = "Ablehnen",
                [Phrase.Consent_Ok] = "OK",
                [Phrase.Consent_On] = "An",
                [Phrase.Consent_Off] = "Aus",
                [Phrase.ShowMyData_Title] = "Meine Daten anzeigen",
                [Phrase.ShowMyData_Body] = Body("Wir senden eine Kopie deiner Daten an deine E-Mail-Adresse."),
                [Phrase.ShowMyData_EmailTitle] = "E-Mail-Adresse",
                [Phrase.ShowMyData_EnterCode] = "Code eingeben",
                [Phrase.ShowMyData_Submit] = "Senden",
                [Phrase.ShowMyData_EmailMessage] = "Diese Adresse ist ungültig.",
                [Phrase.PrivacySettings_TermsOfService] = "Nutzungsbedingungen",
                [Phrase.PrivacySettings_PrivacySettings] = "Datenschutzerklärung",
                [Phrase.PrivacySettings_DeleteMyData] = "Meine Daten löschen",
                [Phrase.PrivacySettings_ShowMyData] = "Meine Daten anzeigen",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Einwilligung ändern",
                [Phrase.DeleteMyData_Title] = "Meine Daten löschen",
                [Phrase.DeleteMyData_Body] = Body("Dein gesamter Fortschritt geht verloren."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("Wirklich fortfahren?"),
                [Phrase.DeleteMyData_Yes] = "Ja",
                [Phrase.DeleteMyData_Cancel] = "Abbrechen",
                [Phrase.DeleteMyDataConfirmation_Title] = "Meine Daten löschen",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("Das Löschen ist endgültig."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("Wirklich fortfahren?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Ja",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Abbrechen",
                [Phrase.DeletedData_Title] = "Löschung beantragt",
                [Phrase.DeletedData_Body] = Body("Dein Antrag ist vorgemerkt. Starte das Spiel neu, um wieder zu spielen."),
                [Phrase.DeletedData_Ok] = "OK",
                [Phrase.Success_Title] = "Fertig",
                [Phrase.Success_Body] = Body("Deine Adresse ist bestätigt. Wir senden dir die Kopie."),
                [Phrase.Success_Ok] = "OK",
                [Phrase.Confirmation_Title] = "Code eingeben",
                [Phrase.Confirmation_Body] = Body("Gib den Code aus unserer E-Mail ein."),
                [Phrase.Confirmation_Code] = "Code",
                [Phrase.Confirmation_RequestNewCode] = "Neuen Code anfordern",
                [Phrase.Confirmation_Submit] = "Senden",
                [Phrase.Confirmation_CodeMessage] = "Dieser Code ist ungültig.",
                [Phrase.Error_Title] = "Fehler",
                [Phrase.Error_Body] = Body("Die Anfrage ist fehlgeschlagen. Versuche es später erneut."),
                [Phrase.Error_Ok] = "OK",
                [Phrase.Connection_Error_Title] = "Keine Verbindung",
                [Phrase.Connection_Error_Body] = Body("Eine Internetverbindung ist nötig."),
                [Phrase.Connection_Error_Ok] = "OK",
            }
        ) { }

    public override SupportedLanguage Language => SupportedLanguage.DE;
}
