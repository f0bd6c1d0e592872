namespace Zuvivi.Stores;

/// <summary>A reward line: the points that it needs, its first three rewards and the button that claims them all.</summary>
public sealed class UI_CumulativePaymentLine : Component
{
    [Authored]
    private SpriteWidget back { get; set; } = null!;

    [Authored]
    private KitBar goalNum { get; set; } = null!;

    [Authored]
    private PackContents IconList { get; set; } = null!;

    [Authored]
    private KitButton btn_Get { get; set; } = null!;

    public void Show(configLineData line, int score, bool hasReceived, Action claim)
    {
        bool isWaiting = score >= line.score && !hasReceived;
        back.SpriteName = isWaiting ? "kit_card_sun" : "kit_card_paper";
        goalNum.Show(score, line.score);
        IconList.Show(line.rewards);
        btn_Get.SetText(LocalizedText.Get(hasReceived ? "TaskResult/Received" : "Script/RV_Progess_ClaimButton"));
        btn_Get.SetClick(claim);
        btn_Get.SetInteractable(isWaiting);
    }
}
