namespace Zuvivi.Content;

/// <summary>The data-policy texts in simplified Chinese.</summary>
public sealed class CH : Translator
{
    public CH()
        : base(
            new()
            {
                [Phrase.Notice_Title] = "欢迎",
                [Phrase.Notice_BodyForNewPlayers] = Body(
                    $"开始游戏前，请接受{{0}}的{Link(TermsLink, "服务条款")}和{Link(PrivacyLink, "隐私政策")}。"
                ),
                [Phrase.Notice_BodyForExistingPlayers] = Body(
                    $"{{0}}已加入{{1}}旗下。请接受{Link(TermsLink, "服务条款")}和{Link(PrivacyLink, "隐私政策")}。"
                ),
                [Phrase.Notice_Accept] = "接受",
                [Phrase.Consent_Title] = "个性化广告",
                [Phrase.Consent_Body] = Body(
                    $"{{0}}希望向您展示{Link(AdsLink, "个性化广告")}。选择“接受”即表示同意并确认您已年满16岁，否则请选择“拒绝”。"
                ),
                [Phrase.Consent_Accept] = "接受",
                [Phrase.Consent_Deny] = "拒绝",
                [Phrase.Consent_Ok] = "确定",
                [Phrase.Consent_On] = "开",
                [Phrase.Consent_Off] = "关",
                [Phrase.ShowMyData_Title] = "查看我的数据",
                [Phrase.ShowMyData_Body] = Body("我们会将数据副本发送到您的邮箱。"),
                [Phrase.ShowMyData_EmailTitle] = "电子邮箱",
                [Phrase.ShowMyData_EnterCode] = "输入验证码",
                [Phrase.ShowMyData_Submit] = "提交",
                [Phrase.ShowMyData_EmailMessage] = "邮箱地址无效。",
                [Phrase.PrivacySettings_TermsOfService] = "服务条款",
                [Phrase.PrivacySettings_PrivacySettings] = "隐私政策",
                [Phrase.PrivacySettings_DeleteMyData] = "删除我的数据",
                [Phrase.PrivacySettings_ShowMyData] = "查看我的数据",
                [Phrase.PrivacySettings_ChangeConsentStatus] = "更改授权",
                [Phrase.DeleteMyData_Title] = "删除我的数据",
                [Phrase.DeleteMyData_Body] = Body("您的所有进度都将丢失。"),
                [Phrase.DeleteMyData_ConfirmationBody] = Body("确定要继续吗？"),
                [Phrase.DeleteMyData_Yes] = "是",
                [Phrase.DeleteMyData_Cancel] = "取消",
                [Phrase.DeleteMyDataConfirmation_Title] = "删除我的数据",
                [Phrase.DeleteMyDataConfirmation_Body] = Body("删除后无法恢复。"),
                [Phrase.DeleteMyDataConfirmation_ConfirmationBody] = Body("确定要继续吗？"),
                [Phrase.DeleteMyDataConfirmation_Yes] = "是",
                [Phrase.DeleteMyDataConfirmation_Cancel] = "取消",
                [Phrase.DeletedData_Title] = "已申请删除",
                [Phrase.DeletedData_Body] = Body("您的申请已排队。重新启动游戏即可再次游玩。"),
                [Phrase.DeletedData_Ok] = "确定",
                [Phrase.Success_Title] = "完成",
                [Phrase.Success_Body] = Body("邮箱已验证，我们将发送数据副本。"),
                [Phrase.Success_Ok] = "确定",
                [Phrase.Confirmation_Title] = "输入验证码",
                [Phrase.Confirmation_Body] = Body("请输入邮件中的验证码。"),
                [Phrase.Confirmation_Code] = "验证码",
                [Phrase.Confirmation_RequestNewCode] = "重新获取验证码",
                [Phrase.Confirmation_Submit] = "提交",
                [Phrase.Confirmation_CodeMessage] = "验证码无效。",
                [Phrase.Error_Title] = "错误",
                [Phrase.Error_Body] = Body("请求失败，请稍后重试。"),
                [Phrase.Error_Ok] = "确定",
                [Phrase.Connection_Error_Title] = "无网络连接",
                [Phrase.Connection_Error_Body] = Body("需要连接互联网。"),
                [Phrase.Connection_Error_Ok] = "确定",
            }
        ) { }

    public override SupportedLanguage Language => SupportedLanguage.CH;

    public override bool NeedsCustomFont => true;
}
