namespace Zuvivi.Collections;

/// <summary>The card box shakes, and the card just received flies out of it.</summary>
public sealed class UIPanel_DrawCardResult : PopupUIBase, IModalDialog
{
    private UIPanelData_DrawCardResult? result;
    private Timeline? reveal;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private KitButton confirm { get; set; } = null!;

    [Authored]
    private SceneObject box { get; set; } = null!;

    [Authored]
    private SceneObject startPos { get; set; } = null!;

    [Authored]
    private UI_CardItem item { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        confirm.SetClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) => result = definition as UIPanelData_DrawCardResult ?? result;

    public override void OnShowBegin()
    {
        window.SetTitle(LocalizedText.Get("UI/Album/YourCard"));
        confirm.SetText(LocalizedText.Button_Okay);
        item.Object.SetActive(false);
        if (result is null || CardDefinition.GetCardDefinitionByID(result.cardID) is not { } card)
        {
            ClickCloseBtnEvent();
            return;
        }
        item.SetInfo(0, card, 1, result.isNew, _ => ClickCloseBtnEvent());
        ShowRewardAnim();
    }

    public override void OnHideBegin() => reveal?.Kill();

    private void ShowRewardAnim()
    {
        AudioManager.Play(AudioManager.SFX_Open_EggChest);
        item.Object.Position = startPos.Position;
        reveal?.Kill();
        reveal = new Timeline().AddInterval(0.3f);
        foreach (var (step, degrees) in new[] { -10, 10, -10, 10, -10, 0 }.Index())
            reveal.Append(
                Motion.RotateTo(box, new Vector3(0, 0, degrees), 0.1f).SetEase(step == 0 ? EaseKind.SineOut : EaseKind.SineInOut)
            );
        reveal
            .AddCall(() => item.Object.SetActive(true))
            .Append(Motion.LocalMoveTo(item.Object, Vector3.Zero, 0.8f).SetEase(EaseKind.SineOut));
    }
}
