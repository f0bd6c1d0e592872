namespace Zuvivi.Social;

/// <summary>A button that offers a discussion. Nothing shows it, and no discussion follows.</summary>
public sealed class Discuss_Button : Singleton<Discuss_Button>
{
    [Names(ContentKind.Item)]
    private const string Picture = "Icon_SpeechWithZuvivi";

    [Authored]
    public SceneObject ButtonContainerObj { get; set; } = null!;

    [Authored]
    public void Event_Pressed() =>
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Dialog_DiscussConfirm_Title,
                LocalizedText.Dialog_DiscussConfirm_Body,
                LocalizedText.Button_Discuss,
                LocalizedText.Button_Cancel,
                Discuss_Confirmed,
                null,
                null,
                closeWithExternalTap: true,
                obscureScreen: true,
                MatchObjectDefinition.GetDefinition(Picture),
                showSpinningRaysForFocalObject: false
            )
        );

    protected override void OnStarted() => ButtonContainerObj.SetActive(false);

    private static void Discuss_Confirmed() { }
}
