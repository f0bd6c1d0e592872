/*
 * Provides the Korean texts of the data-policy dialogs; the base Translator finds them by Phrase
 * key and fills in their arguments. The instance is created by the KR row of
 * SupportedLanguagePrototype and becomes the session's current translator through
 * SwitchTranslation. All phrases are given at construction, and a later document can reword them
 * but not add keys. The two overrides tell callers which language is current and that it needs a
 * custom font.
 */
namespace Zuvivi.Content;

/// <summary>The data-policy texts in Korean.</summary>
public sealed class KR : Translator
{
    /// <summary>
    /// "이(가)" after {0} gives both forms of the subject particle, since the right one depends on
    /// the last sound of a name known only at run time: 이 follows a consonant, 가 a vowel. With the
    /// arguments A and B the existing-player notice begins "A이(가) B의 게임에 합류했습니다." The link ids stay
    /// the same in each language and only the visible label is translated. ‘동의’ and ‘거부’ in the
    /// consent body must match the labels of the two consent buttons.
    /// </summary>
    public KR()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "환영합니다",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"플레이하려면 {{0}}의 {Link(TermsLink, "서비스 약관")} 및 {Link(PrivacyLink, "개인정보 처리방침")}에 동의해 주세요."
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}}이(가) {{1}}의 게임에 합류했습니다. {Link(TermsLink, "서비스 약관")} 및 {Link(PrivacyLink, "개인정보 처리방침")}에 동의해 주세요."
                ),
                [Phrase.Notice_Accept] = "동의",
                [Phrase.Consent_Title] = "맞춤형 광고",
                [Phrase.Consent_Body] = Body(
                    $"{{0}}에서 {Link(AdsLink, "맞춤형 광고")}를 표시하려고 합니다. 만 16세 이상이며 동의하시면 ‘동의’, 아니면 ‘거부’를 선택하세요."
                ),
                [Phrase.Consent_Accept] = "동의",
                [Phrase.Consent_Deny] = "거부",
                [Phrase.Consent_Ok] = "확인",
                [Phrase.Consent_On] = "켜짐",
                [Phrase.Consent_Off] = "꺼짐",
                [Phrase.ShowMyData_Title] = "내 데이터 보기",
                [Phrase.ShowMyData_Body] = Body("데이터 사본을 이메일로 보내 드립니다."),
                [Phrase.ShowMyData_EmailTitle] = "이메일 주소",
                [Phrase.ShowMyData_EnterCode] = "코드 입력",
                [Phrase.ShowMyData_Submit] = "제출",
                [Phrase.ShowMyData_EmailMessage] = "유효하지 않은 주소입니다.",
                [Phrase.PrivacySettings_TermsOfService] = "서비스 약관",
                [Phrase.PrivacySettings_PrivacySettings] = "개인정보 처리방침",
                [Phrase.PrivacySettings_DeleteMyData] = "내 데이터 삭제",
                [Phrase.PrivacySettings_ShowMyData] = "내 데이터 보기",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "동의 변경",
                [Phrase.DeleteMyData_Title] = "내 데이터 삭제",
                [Phrase.DeleteMyData_Body] = Body("모든 진행 상황이 사라집니다."),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("정말 계속할까요?"),
                [Phrase.DeleteMyData_Yes] = "예",
                [Phrase.DeleteMyData_Cancel] = "취소",
                [Phrase.DeleteMyDataConfirmation_Title] = "내 데이터 삭제",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("삭제는 되돌릴 수 없습니다."),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("정말 계속할까요?"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "예",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "취소",
                [Phrase.DeletedData_Title] = "삭제 요청됨",
                [Phrase.DeletedData_Body] = Body("요청이 접수되었습니다. 다시 플레이하려면 게임을 재시작하세요."),
                [Phrase.DeletedData_Ok] = "확인",
                [Phrase.Success_Title] = "완료",
                [Phrase.Success_Body] = Body("주소가 확인되었습니다. 사본을 보내 드립니다."),
                [Phrase.Success_Ok] = "확인",
                [Phrase.Confirmation_Title] = "코드 입력",
                [Phrase.Confirmation_Body] = Body("이메일로 받은 코드를 입력하세요."),
                [Phrase.Confirmation_Code] = "코드",
                [Phrase.Confirmation_RequestNewCode] = "새 코드 요청",
                [Phrase.Confirmation_Submit] = "제출",
                [Phrase.Confirmation_CodeMessage] = "유효하지 않은 코드입니다.",
                [Phrase.Error_Title] = "오류",
                [Phrase.Error_Body] = Body("요청에 실패했습니다. 나중에 다시 시도하세요."),
                [Phrase.Error_Ok] = "확인",
                [Phrase.Connection_Error_Title] = "연결 없음",
                [Phrase.Connection_Error_Body] = Body("인터넷 연결이 필요합니다."),
                [Phrase.Connection_Error_Ok] = "확인",
            }
        ) { }

    /// <summary>
    /// Must equal the language of the table row that creates this class; otherwise
    /// SwitchTranslation would never see KR as current and would build a new translator on each
    /// request for it.
    /// </summary>
    public override SupportedLanguage Language => SupportedLanguage.KR;

    /// <summary>
    /// Overrides the base value false; the Korean texts are written in Hangul.
    /// </summary>
    public override bool NeedsCustomFont => true;
}
