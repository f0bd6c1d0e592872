/*
 * Holds the Italian wording of the notice, consent, data-copy and data-deletion dialogs, and
 * leaves every lookup to the base Translator. An instance comes from the IT row of
 * SupportedLanguagePrototype, reached through SwitchTranslation, and is then kept as the session's
 * current translator. The constructor hands its map to the base class, where GetPhrase reads it
 * and SetTranslationsFromJSON may replace texts under keys that already exist. A key left out here
 * therefore can't be added later by a document. The font flag keeps the base value, false.
 */
namespace Zuvivi.Content;

/// <summary>The data-policy texts in Italian.</summary>
public sealed class IT : Translator
{
    /// <summary>
    /// Entries are set through the indexer, so a key listed twice raises no error and the later
    /// text wins, while a forgotten key shows up as its own name in braces. Placeholders go by
    /// number, not by position: the existing-player notice with the arguments A and B begins "A ora
    /// fa parte dei giochi di B." The articles "i" and "l’" stand outside the links, so a link
    /// carries just the document's name, as the PrivacySettings labels do; a new name may need
    /// another article. «Accetta» and «Rifiuta» in the consent body repeat the two button labels.
    /// </summary>
    public IT()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Ti diamo il benvenuto",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"Per giocare, accetta i {Link(TermsLink, "Termini di servizio")} e l’{Link(PrivacyLink, "Informativa sulla privacy")} di {{0}}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} ora fa parte dei giochi di {{1}}. Accetta i {Link(TermsLink, "Termini di servizio")} e l’{Link(PrivacyLink, "Informativa sulla privacy")}."
                ),
                [Phrase.Notice_Accept] = "Accetta",
                [Phrase.Consent_Title] = "Annunci personalizzati",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} vorrebbe mostrarti {Link(AdsLink, "annunci personalizzati")}. Scegli «Accetta» per acconsentire e confermare di avere almeno 16 anni, altrimenti «Rifiuta»."
                ),
                [Phrase.Consent_Accept] = "Accetta",
                [Phrase.Consent_Deny] = "Rifiuta",
                [Phrase.Consent_Ok] = "OK",
                [Phrase.Consent_On] = "Attivo",
                [Phrase.Consent_Off] = "Disattivo",
                [Phrase.ShowMyData_Title] = "Mostra i miei dati",
                [Phrase.ShowMyData_Body] = Body("Invieremo una copia dei tuoi dati al tuo indirizzo e-mail."),
                [Phrase.ShowMyData_EmailTitle] = "Indirizzo e-mail",
                [Phrase.ShowMyData_EnterCode] = "Inserisci il codice",
                [Phrase.ShowMyData_Submit] = "Invia",
                [Phrase.ShowMyData_EmailMessage] = "L’indirizzo non è valido.",
                [Phrase.PrivacySettings_TermsOfService] = "Termini di servizio",
                [Phrase.PrivacySettings_PrivacySettings] = "Informativa sulla privacy",
                [Phrase.PrivacySettings_DeleteMyData] = "Elimina i miei dati",
                [Phrase.PrivacySettings_ShowMyData] = "Mostra i miei dati",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Modifica il consenso",
                [Phrase.DeleteMyData_Title] = "Elimina i miei dati",
                [Phrase.DeleteMyData_Body] = Body("Perderai tutti i tuoi progressi."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("Vuoi davvero continuare?"),
                [Phrase.DeleteMyData_Yes] = "Sì",
                [Phrase.DeleteMyData_Cancel] = "Annulla",
                [Phrase.DeleteMyDataConfirmation_Title] = "Elimina i miei dati",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("L’eliminazione è definitiva."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("Vuoi davvero continuare?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Sì",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Annulla",
                [Phrase.DeletedData_Title] = "Eliminazione richiesta",
                [Phrase.DeletedData_Body] = Body("La richiesta è in coda. Riavvia il gioco per giocare di nuovo."),
                [Phrase.DeletedData_Ok] = "OK",
                [Phrase.Success_Title] = "Fatto",
                [Phrase.Success_Body] = Body("Indirizzo verificato. Ti invieremo la copia."),
                [Phrase.Success_Ok] = "OK",
                [Phrase.Confirmation_Title] = "Inserisci il codice",
                [Phrase.Confirmation_Body] = Body("Inserisci il codice ricevuto via e-mail."),
                [Phrase.Confirmation_Code] = "Codice",
                [Phrase.Confirmation_RequestNewCode] = "Richiedi un nuovo codice",
                [Phrase.Confirmation_Submit] = "Invia",
                [Phrase.Confirmation_CodeMessage] = "Il codice non è valido.",
                [Phrase.Error_Title] = "Errore",
                [Phrase.Error_Body] = Body("Richiesta non riuscita. Riprova più tardi."),
                [Phrase.Error_Ok] = "OK",
                [Phrase.Connection_Error_Title] = "Nessuna connessione",
                [Phrase.Connection_Error_Body] = Body("Serve una connessione a Internet."),
                [Phrase.Connection_Error_Ok] = "OK",
            }
        ) { }

    /// <summary>
    /// SetTranslationsFromJSON compares this with the document's language. For a document marked
    /// "Italian" both are IT, so no new translator is made and the texts go into the map of the one
    /// in use.
    /// </summary>
    public override SupportedLanguage Language => SupportedLanguage.IT;
}
