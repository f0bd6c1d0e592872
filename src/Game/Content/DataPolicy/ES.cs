namespace Zuvivi.Content;

/// <summary>The data-policy texts in Spanish.</summary>
public sealed class ES : Translator
{
    public ES()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Te damos la bienvenida",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"Para jugar, acepta los {Link(TermsLink, "Términos del servicio")} y la {Link(PrivacyLink, "Política de privacidad")} de {{0}}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} se ha unido a los juegos de {{1}}. Acepta los {Link(TermsLink, "Términos del servicio")} y la {Link(PrivacyLink, "Política de privacidad")}."
                ),
                [Phrase.Notice_Accept] = "Aceptar",
                [Phrase.Consent_Title] = "Anuncios personalizados",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} quiere mostrarte {Link(AdsLink, "anuncios personalizados")}. Elige «Aceptar» para consentir y confirmar que tienes al menos 16 años, o bien «Rechazar»."
                ),
                [Phrase.Consent_Accept] = "Aceptar",
                [Phrase.Consent_Deny] = "Rechazar",
                [Phrase.Consent_Ok] = "Vale",
                [Phrase.Consent_On] = "Activado",
                [Phrase.Consent_Off] = "Desactivado",
                [Phrase.ShowMyData_Title] = "Ver mis datos",
                [Phrase.ShowMyData_Body] = Body("Enviaremos una copia de tus datos a tu correo."),
                [Phrase.ShowMyData_EmailTitle] = "Correo electrónico",
                [Phrase.ShowMyData_EnterCode] = "Introducir código",
                [Phrase.ShowMyData_Submit] = "Enviar",
                [Phrase.ShowMyData_EmailMessage] = "La dirección no es válida.",
                [Phrase.PrivacySettings_TermsOfService] = "Términos del servicio",
                [Phrase.PrivacySettings_PrivacySettings] = "Política de privacidad",
                [Phrase.PrivacySettings_DeleteMyData] = "Borrar mis datos",
                [Phrase.PrivacySettings_ShowMyData] = "Ver mis datos",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Cambiar consentimiento",
                [Phrase.DeleteMyData_Title] = "Borrar mis datos",
                [Phrase.DeleteMyData_Body] = Body("Perderás todo tu progreso."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("¿Seguro que quieres continuar?"),
                [Phrase.DeleteMyData_Yes] = "Sí",
                [Phrase.DeleteMyData_Cancel] = "Cancelar",
                [Phrase.DeleteMyDataConfirmation_Title] = "Borrar mis datos",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("El borrado no se puede deshacer."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("¿Seguro que quieres continuar?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Sí",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Cancelar",
                [Phrase.DeletedData_Title] = "Borrado solicitado",
                [Phrase.DeletedData_Body] = Body("Tu solicitud está en cola. Reinicia el juego para volver a jugar."),
                [Phrase.DeletedData_Ok] = "Vale",
                [Phrase.Success_Title] = "Listo",
                [Phrase.Success_Body] = Body("Dirección verificada. Te enviaremos la copia."),
                [Phrase.Success_Ok] = "Vale",
                [Phrase.Confirmation_Title] = "Introducir código",
                [Phrase.Confirmation_Body] = Body("Introduce el código de nuestro correo."),
                [Phrase.Confirmation_Code] = "Código",
                [Phrase.Confirmation_RequestNewCode] = "Pedir otro código",
                [Phrase.Confirmation_Submit] = "Enviar",
                [Phrase.Confirmation_CodeMessage] = "El código no es válido.",
                [Phrase.Error_Title] = "Error",
                [Phrase.Error_Body] = Body("La solicitud falló. Inténtalo más tarde."),
                [Phrase.Error_Ok] = "Vale",
                [Phrase.Connection_Error_Title] = "Sin conexión",
                [Phrase.Connection_Error_Body] = Body("Se necesita conexión a internet."),
                [Phrase.Connection_Error_Ok] = "Vale",
            }
        ) { }

    public override SupportedLanguage Language => SupportedLanguage.ES;
}
