/*
 * Gives the base Translator its Russian phrases, keyed by the constants of Phrase.
 * SwitchTranslation obtains an instance from SupportedLanguagePrototype and stores it in the
 * session, after which GetPhrase on Translator.Instance answers in Russian. The map belongs to
 * this one instance, so texts replaced by SetTranslationsFromJSON are gone once another language
 * has been chosen and Russian is created anew. Body and Link add the markup at construction,
 * whereas the names in the placeholders are filled in at each GetPhrase call. The class also asks
 * for a custom font.
 */
namespace Zuvivi.Content;

/// <summary>The data-policy texts in Russian.</summary>
public sealed class RU : Translator
{
    /// <summary>
    /// Russian inflects nouns, so the notices put the linked document names after a colon, where
    /// they keep the nominative and match the PrivacySettings labels. The linked words in the
    /// consent body are in the accusative, "персонализированную рекламу", and so differ from the
    /// nominative in Consent_Title; don't share one string between them. {{0}} becomes {0} in the
    /// stored text: with the argument A the new-player notice begins "Чтобы играть, примите
    /// документы A:". «Принять» and «Отклонить» must stay the same as the consent button labels.
    /// </summary>
    public RU()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "Добро пожаловать",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"Чтобы играть, примите документы {{0}}: {Link(TermsLink, "Условия использования")} и {Link(PrivacyLink, "Политика конфиденциальности")}."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}} теперь входит в число игр {{1}}. Примите документы: {Link(TermsLink, "Условия использования")} и {Link(PrivacyLink, "Политика конфиденциальности")}."
                ),
                [Phrase.Notice_Accept] = "Принять",
                [Phrase.Consent_Title] = "Персонализированная реклама",
                [Phrase.Consent_Body] = Body(
                    $"{{0}} хочет показывать вам {Link(AdsLink, "персонализированную рекламу")}. Выберите «Принять», чтобы согласиться и подтвердить, что вам есть 16 лет, или «Отклонить»."
                ),
                [Phrase.Consent_Accept] = "Принять",
                [Phrase.Consent_Deny] = "Отклонить",
                [Phrase.Consent_Ok] = "ОК",
                [Phrase.Consent_On] = "Вкл.",
                [Phrase.Consent_Off] = "Выкл.",
                [Phrase.ShowMyData_Title] = "Показать мои данные",
                [Phrase.ShowMyData_Body] = Body("Мы отправим копию ваших данных на вашу почту."),
                [Phrase.ShowMyData_EmailTitle] = "Электронная почта",
                [Phrase.ShowMyData_EnterCode] = "Ввести код",
                [Phrase.ShowMyData_Submit] = "Отправить",
                [Phrase.ShowMyData_EmailMessage] = "Неверный адрес.",
                [Phrase.PrivacySettings_TermsOfService] = "Условия использования",
                [Phrase.PrivacySettings_PrivacySettings] = "Политика конфиденциальности",
                [Phrase.PrivacySettings_DeleteMyData] = "Удалить мои данные",
                [Phrase.PrivacySettings_ShowMyData] = "Показать мои данные",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "Изменить согласие",
                [Phrase.DeleteMyData_Title] = "Удалить мои данные",
                [Phrase.DeleteMyData_Body] = Body("Весь ваш прогресс будет потерян."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("Действительно продолжить?"),
                [Phrase.DeleteMyData_Yes] = "Да",
                [Phrase.DeleteMyData_Cancel] = "Отмена",
                [Phrase.DeleteMyDataConfirmation_Title] = "Удалить мои данные",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("Удаление нельзя отменить."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("Действительно продолжить?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "Да",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "Отмена",
                [Phrase.DeletedData_Title] = "Удаление запрошено",
                [Phrase.DeletedData_Body] = Body("Запрос поставлен в очередь. Перезапустите игру, чтобы играть снова."),
                [Phrase.DeletedData_Ok] = "ОК",
                [Phrase.Success_Title] = "Готово",
                [Phrase.Success_Body] = Body("Адрес подтверждён. Мы отправим вам копию."),
                [Phrase.Success_Ok] = "ОК",
                [Phrase.Confirmation_Title] = "Ввести код",
                [Phrase.Confirmation_Body] = Body("Введите код из письма."),
                [Phrase.Confirmation_Code] = "Код",
                [Phrase.Confirmation_RequestNewCode] = "Запросить новый код",
                [Phrase.Confirmation_Submit] = "Отправить",
                [Phrase.Confirmation_CodeMessage] = "Неверный код.",
                [Phrase.Error_Title] = "Ошибка",
                [Phrase.Error_Body] = Body("Запрос не выполнен. Повторите позже."),
                [Phrase.Error_Ok] = "ОК",
                [Phrase.Connection_Error_Title] = "Нет соединения",
                [Phrase.Connection_Error_Body] = Body("Нужно подключение к интернету."),
                [Phrase.Connection_Error_Ok] = "ОК",
            }
        ) { }

    /// <summary>
    /// SwitchTranslation reads this to decide whether a switch is needed: while it returns RU, a
    /// request for RU changes nothing, and a request for any other language replaces this instance.
    /// </summary>
    public override SupportedLanguage Language => SupportedLanguage.RU;

    /// <summary>
    /// Overrides the base value false; the Russian texts are in Cyrillic.
    /// </summary>
    public override bool NeedsCustomFont => true;
}
