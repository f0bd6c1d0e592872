namespace Zuvivi.Hud;

// A button stays hidden until its panel is built. Whoever builds the panel deletes the member here and its uses.
public sealed partial class UIPanel_MainPanel
{
    /// <summary>For UIPanel_ScrollLock.</summary>
    [Pending] public static bool HasScrollLockButton => false;

    /// <summary>For UIPanel_UberShop.</summary>
    [Pending] public static bool HasShopButton => false;

    /// <summary>For UIPanel_ChooseLevel.</summary>
    [Pending] public static bool HasLevelMapButton => false;

    /// <summary>For UIPanel_ElvesBook.</summary>
    [Pending] public static bool HasElvesBookButton => false;

    /// <summary>For UIPanel_Friend.</summary>
    [Pending] public static bool HasFriendButton => false;

    /// <summary>For UIPanel_EditProfile.</summary>
    [Pending] public static bool HasProfileButton => false;

    /// <summary>For UIPanel_DailyActivity.</summary>
    [Pending] public static bool HasLogInButton => false;
}
