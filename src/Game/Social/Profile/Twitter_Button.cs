namespace Zuvivi.Social;

/// <summary>A button that offers to follow the game's news. Nothing shows it, and confirming opens nothing.</summary>
public sealed class Twitter_Button : Singleton<Twitter_Button>
{
    [Authored]
    public SceneObject ButtonContainerObj { get; set; } = null!;

    [Authored]
    public void Event_Pressed() =>
        UIManager.Show(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                "Twitter",
                LocalizedText.Twitter_Dialog_Body,
                LocalizedText.Twitter_Dialog_Button,
                obscureScreen: true,
                Twitter_Confirmed
            )
        );

    protected override void OnStarted() => ButtonContainerObj.SetActive(false);

    private static void Twitter_Confirmed() { }
}
