using System.Collections;

namespace Zuvivi.Stores;

// The activity's panels, its HUD button and the points tags on buy buttons.
public sealed partial class CumulativePaymentManager
{
    [Names(ContentKind.Template)]
    private const string TagTemplate = "Payment";

    [Names(ContentKind.Template)]
    private const string FlyingIcon = "UI_Icon_CumulativeIcon";

    private readonly HudIcon icon = new("Btn_CumulativePayment", HudRow.Offers, UIPanel_MainPanel.OnClickCumulativePaymentBtn)
    {
        IsStanding = true,
    };

    /// <summary>Points earned since icons last flew to the HUD button.</summary>
    private int effectIconNum;

    private static UIPanel_MainPanel? Hud => CommonUISystem.Instance?.mainPanel.OrNone();

    public static void OnClickTipBtn()
    {
        string body = string.Join(
            '\n',
            LocalizedText.Get("Script/Activity_Cumulative_Recharge_4"),
            LocalizedText.Get("Script/Activity_Cumulative_Recharge_5"),
            LocalizedText.Get("Script/Activity_Cumulative_Recharge_6")
        );
        UIManager.Instance!.OpenUIPanel(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("Script/MondayActivities_4"),
                body,
                UIBtnType.Green,
                LocalizedText.Get("UI/Btn/OK2")
            )
        );
    }

    public static void HidePayment(SceneObject objTrans) => objTrans.FindChild(TagTemplate)?.SetActive(false);

    public static void SetPaymentInfo(SceneObject go, SceneObject objTrans) =>
        go.LocalPosition = new Vector3(objTrans.Get<Widget>()!.Size * new Vector2(-0.4f, 0.5f), 0);

    public void OnClickOpenBtn()
    {
        if (isOpen)
            UIManager.Instance!.OpenUIPanel("UIPanel_CumulativePayment", UILayer.Normal, ShowUIType.AddLast);
    }

    /// <summary>Shows a pack's points on a buy button. A <see cref="PackPriceButton"/> has a tag of its own.</summary>
    public void CreatePaymentIcon(SceneObject objTrans, PremiumCurrencyPackDefinition packDef, bool isactive)
    {
        if (!isactive || !isOpen)
        {
            HidePayment(objTrans);
            return;
        }
        var tag = objTrans.FindChild(TagTemplate) ?? UIPoolManager.Instance!.Spawn(TagTemplate, objTrans)!;
        SetPaymentInfo(tag, objTrans);
        tag.SetActive(true);
        tag.Find("Label")!.Get<Label>()!.Text = NumberText.Of($"+{CalculateScore(packDef, false)}");
    }

    public void ShowIconEffectInHome()
    {
        if (effectIconNum == 0 || !isOpen || Hud?.btn_cumulativePayment is not { ActiveInHierarchy: true } button)
            return;
        EffectManager.CreateMainFaceFlyingEffect(FlyingIcon, button, effectIconNum);
        SceneAttachment.StartRoutine(ShowCount(button.Find("Count")!, effectIconNum));
        effectIconNum = 0;
    }

    private static IEnumerator ShowCount(SceneObject count, int points)
    {
        count.Get<Label>()!.Text = NumberText.Of($"+{points}");
        yield return Wait.Seconds(0.3f);
        count.TrySetActive(true);
        yield return Wait.Seconds(2);
        count.TrySetActive(false);
    }

    public void ShowOrHideBtn()
    {
        icon.Show(IsOnOffer && !UI_TutorManager.Instance.IsTutoring())?.CountDown(EndTime!.Value - TimeUtils.UtcNow);
        icon.SetPip(CheckIfShowPip());
    }
}
