namespace Zuvivi.App;

// Settings that the game itself keeps on this computer.
public sealed partial class Game
{
    private const string EventSetting = "SettingInEventOrLevel_";
    private const string Decoration = "Setting_HideDecoration";

    /// <summary>The camp's decorations aren't shown. Until the player decides, the remote configuration does.</summary>
    public static bool IsHideHomeDecoration
    {
        get =>
            Preferences.Has(Decoration)
                ? Preferences.GetInt(Decoration) == 0
                : UExt.Int32(RemoteConfig.Instance.TryGetRemoteConfig("display_decorativie")) == 0;
        set => Preferences.SetInt(Decoration, value ? 0 : 1);
    }

    public static bool GetOverlapInEventInLocal() => GetEventSetting("Overlap", false);

    public static bool GetCombosInEventInLocal() => GetEventSetting("Combos", true);

    public static bool GetMerge5InEventInLocal() => GetEventSetting("Merge5", false);

    public static void SetOverlapInEvent(bool value) => SetEventSetting("Overlap", OverlapInEvent = value);

    public static void SetCombosInEvent(bool value) => SetEventSetting("Combos", CombosInEvent = value);

    public static void SetMerge5InEvent(bool value) => SetEventSetting("Merge5", Merge5InEvent = value);

    /// <summary>Takes over what is stored of the merge rules in events.</summary>
    public static void LoadLocalSetting()
    {
        OverlapInEvent = GetOverlapInEventInLocal();
        CombosInEvent = GetCombosInEventInLocal();
        Merge5InEvent = GetMerge5InEventInLocal();
    }

    /// <summary>Tells the player that purchases are switched off.</summary>
    public static void ShowDisabledMakePurchasePrompt() =>
        UIManager.Instance?.OpenUIPanel(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title,
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body
            ),
            UILayer.PopupFront,
            ShowUIType.AddFirst
        );

    private static bool GetEventSetting(string name, bool otherwise) =>
        Preferences.GetText(EventSetting + name, otherwise.ToString()).Equals("true", StringComparison.OrdinalIgnoreCase);

    private static void SetEventSetting(string name, bool value) => Preferences.SetText(EventSetting + name, value.ToString());
}
