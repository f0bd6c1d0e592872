namespace Zuvivi.Social;

// The game itself doesn't call these.
public static partial class QVFriendUtils
{
    public static void ShowGenericError() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                "",
                IsConnectionActive() ? LocalizedText.Friend_Generic_Error : LocalizedText.Friends_Connection_Error,
                LocalizedText.Button_Okay
            ),
            ShowUIType.AddFirst
        );

    /// <summary>The services are on this computer, so they can be reached whenever they are available.</summary>
    public static bool IsConnectionActive() => QVServices.GetGameBackendService.IsAvailable;
}
