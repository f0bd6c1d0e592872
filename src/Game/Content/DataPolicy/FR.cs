/*
 * Supplies the French phrases to the base Translator, whose GetPhrase does the lookup and the
 * formatting; the class adds no logic of its own. SupportedLanguagePrototype creates an instance
 * when SwitchTranslation asks for FR, and the session's state then holds it as
 * Translator.Instance. Each construction builds a fresh map, which matters because
 * SetTranslationsFromJSON can overwrite its entries. Keys come from Phrase, and longer texts pass
 * through the inherited helpers Body and Link, which wrap them in colour and link markup.
 * NeedsCustomFont isn't overridden, so it stays false.
 */
namespace Zuvivi.Content;

/// <summary>The data-policy texts in French.</summary>
public sealed class FR : Translator
{
    /// <summary>
    /// The map is an argument of the base call, so only static members such as Body, Link and the
    /// link ids can be used in it. Doubled braces in an interpolated string come out single: {{0}}
    /// is stored as {0}, which GetPhrase fills later through string.Format. The existing-player
    /// notice needs two arguments, and with only one string.Format throws; with none, GetPhrase
    /// skips formatting and {0} stays visible. The consent body quotes « Accepter » and « Refuser
    /// », so it must change together with the Consent_Accept and Consent_Deny labels.
    /// </summary>
    public FR()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Bienvenue",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"Pour jouer, acceptez les {Link(TermsLink, "Conditions d’utilisation")} et la {Link(PrivacyLink, "Politique de confidentialité")} de {{0}}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} a rejoint les jeux de {{1}}. Veuillez accepter les {Link(TermsLink, "Conditions d’utilisation")} et la {Link(PrivacyLink, "Politique de confidentialité")}."
                ),
                [Phrase.Notice_Accept] = "Accepter",
                [Phrase.Consent_Title] = "Publicités personnalisées",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} souhaite vous montrer des {Link(AdsLink, "publicités personnalisées")}. Choisissez « Accepter » pour consentir et confirmer avoir au moins 16 ans, sinon « Refuser »."
                ),
                [Phrase.Consent_Accept] = "Accepter",
                [Phrase.Consent_Deny] = "Refuser",
                [Phrase.Consent_Ok] = "OK",
                [Phrase.Consent_On] = "Activé",
                [Phrase.Consent_Off] = "Désactivé",
                [Phrase.ShowMyData_Title] = "Voir mes données",
                [Phrase.ShowMyData_Body] = Body("Nous enverrons une copie de vos données à votre adresse e-mail."),
                [Phrase.ShowMyData_EmailTitle] = "Adresse e-mail",
                [Phrase.ShowMyData_EnterCode] = "Saisir le code",
                [Phrase.ShowMyData_Submit] = "Envoyer",
                [Phrase.ShowMyData_EmailMessage] = "Cette adresse n’est pas valide.",
                [Phrase.PrivacySettings_TermsOfService] = "Conditions d’utilisation",
                [Phrase.PrivacySettings_PrivacySettings] = "Politique de confidentialité",
                [Phrase.PrivacySettings_DeleteMyData] = "Supprimer mes données",
                [Phrase.PrivacySettings_ShowMyData] = "Voir mes données",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Modifier le consentement",
                [Phrase.DeleteMyData_Title] = "Supprimer mes données",
                [Phrase.DeleteMyData_Body] = Body("Toute votre progression sera perdue."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("Voulez-vous vraiment continuer ?"),
                [Phrase.DeleteMyData_Yes] = "Oui",
                [Phrase.DeleteMyData_Cancel] = "Annuler",
                [Phrase.DeleteMyDataConfirmation_Title] = "Supprimer mes données",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("La suppression est définitive."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("Voulez-vous vraiment continuer ?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Oui",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Annuler",
                [Phrase.DeletedData_Title] = "Suppression demandée",
                [Phrase.DeletedData_Body] = Body("Votre demande est en attente. Relancez le jeu pour rejouer."),
                [Phrase.DeletedData_Ok] = "OK",
                [Phrase.Success_Title] = "Terminé",
                [Phrase.Success_Body] = Body("Adresse vérifiée. Nous vous enverrons la copie."),
                [Phrase.Success_Ok] = "OK",
                [Phrase.Confirmation_Title] = "Saisir le code",
                [Phrase.Confirmation_Body] = Body("Saisissez le code reçu par e-mail."),
                [Phrase.Confirmation_Code] = "Code",
                [Phrase.Confirmation_RequestNewCode] = "Demander un nouveau code",
                [Phrase.Confirmation_Submit] = "Envoyer",
                [Phrase.Confirmation_CodeMessage] = "Ce code n’est pas valide.",
                [Phrase.Error_Title] = "Erreur",
                [Phrase.Error_Body] = Body("La demande a échoué. Réessayez plus tard."),
                [Phrase.Error_Ok] = "OK",
                [Phrase.Connection_Error_Title] = "Pas de connexion",
                [Phrase.Connection_Error_Body] = Body("Une connexion Internet est nécessaire."),
                [Phrase.Connection_Error_Ok] = "OK",
            }
        ) { }

    /// <summary>
    /// SwitchTranslation compares this value with the requested language and does nothing when they
    /// are equal. With the inherited EN, a switch from French to English would be skipped and the
    /// French texts would stay.
    /// </summary>
    public override SupportedLanguage Language => SupportedLanguage.FR;
}
