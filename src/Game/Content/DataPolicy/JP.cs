/*
 * Provides the Japanese texts as a map from Phrase keys to strings, which the base Translator
 * searches and formats. SupportedLanguagePrototype makes an instance for JP when SwitchTranslation
 * finds another language current, and the session keeps it until the next switch. Titles and
 * button labels are stored plain, while body texts get their colour from Body and their clickable
 * parts from Link. Besides its language, the class reports that it needs a custom font.
 */
namespace Zuvivi.Content;

/// <summary>The data-policy texts in Japanese.</summary>
public sealed class JP : Translator
{
    /// <summary>
    /// Word order differs from the European texts, which works because string.Format goes by the
    /// placeholder's number: the new-player notice with the argument A reads "プレイするにはAの利用規約と…". The
    /// number's role depends on the phrase: there {0} owns the terms, but in the existing-player
    /// notice {0} is what joined and {1} is whose games it joined. The consent body quotes 「同意する」
    /// and 「同意しない」, which have to stay equal to the Consent_Accept and Consent_Deny labels.
    /// </summary>
    public JP()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "ようこそ",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"プレイするには{{0}}の{Link(TermsLink, "利用規約")}と{Link(PrivacyLink, "プライバシーポリシー")}に同意してください。"
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}}は{{1}}のゲームに加わりました。{Link(TermsLink, "利用規約")}と{Link(PrivacyLink, "プライバシーポリシー")}に同意してください。"
                ),
                [Phrase.Notice_Accept] = "同意する",
                [Phrase.Consent_Title] = "パーソナライズ広告",
                [Phrase.Consent_Body] = Body(
                    $"{{0}}は{Link(AdsLink, "パーソナライズ広告")}を表示します。16歳以上で同意する場合は「同意する」、それ以外は「同意しない」を選んでください。"
                ),
                [Phrase.Consent_Accept] = "同意する",
                [Phrase.Consent_Deny] = "同意しない",
                [Phrase.Consent_Ok] = "OK",
                [Phrase.Consent_On] = "オン",
                [Phrase.Consent_Off] = "オフ",
                [Phrase.ShowMyData_Title] = "データを表示",
                [Phrase.ShowMyData_Body] = Body("データのコピーをメールでお送りします。"),
                [Phrase.ShowMyData_EmailTitle] = "メールアドレス",
                [Phrase.ShowMyData_EnterCode] = "コードを入力",
                [Phrase.ShowMyData_Submit] = "送信",
                [Phrase.ShowMyData_EmailMessage] = "アドレスが無効です。",
                [Phrase.PrivacySettings_TermsOfService] = "利用規約",
                [Phrase.PrivacySettings_PrivacySettings] = "プライバシーポリシー",
                [Phrase.PrivacySettings_DeleteMyData] = "データを削除",
                [Phrase.PrivacySettings_ShowMyData] = "データを表示",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "同意を変更",
                [Phrase.DeleteMyData_Title] = "データを削除",
                [Phrase.DeleteMyData_Body] = Body("すべての進行状況が失われます。"),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("本当に続けますか？"),
                [Phrase.DeleteMyData_Yes] = "はい",
                [Phrase.DeleteMyData_Cancel] = "キャンセル",
                [Phrase.DeleteMyDataConfirmation_Title] = "データを削除",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("削除は取り消せません。"),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("本当に続けますか？"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "はい",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "キャンセル",
                [Phrase.DeletedData_Title] = "削除を受け付けました",
                [Phrase.DeletedData_Body] = Body("削除は順番に処理されます。もう一度遊ぶには再起動してください。"),
                [Phrase.DeletedData_Ok] = "OK",
                [Phrase.Success_Title] = "完了",
                [Phrase.Success_Body] = Body("アドレスを確認しました。コピーをお送りします。"),
                [Phrase.Success_Ok] = "OK",
                [Phrase.Confirmation_Title] = "コードを入力",
                [Phrase.Confirmation_Body] = Body("メールに届いたコードを入力してください。"),
                [Phrase.Confirmation_Code] = "コード",
                [Phrase.Confirmation_RequestNewCode] = "コードを再送",
                [Phrase.Confirmation_Submit] = "送信",
                [Phrase.Confirmation_CodeMessage] = "コードが無効です。",
                [Phrase.Error_Title] = "エラー",
                [Phrase.Error_Body] = Body("リクエストに失敗しました。後でもう一度お試しください。"),
                [Phrase.Error_Ok] = "OK",
                [Phrase.Connection_Error_Title] = "接続なし",
                [Phrase.Connection_Error_Body] = Body("インターネット接続が必要です。"),
                [Phrase.Connection_Error_Ok] = "OK",
            }
        ) { }

    /// <summary>
    /// A repeated request for JP finds this value already current and keeps the instance, and with
    /// it any texts that SetTranslationsFromJSON has put into its map.
    /// </summary>
    public override SupportedLanguage Language => SupportedLanguage.JP;

    /// <summary>
    /// The base class answers false, so a language that needs its own font has to say so here.
    /// </summary>
    public override bool NeedsCustomFont => true;
}
