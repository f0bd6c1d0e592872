namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class Component_BuildMenu
{
    public static void ShowNoBuilders() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Dialog_NoBuilders_Title, LocalizedText.Dialog_NoBuilders_Body)
        );
}
