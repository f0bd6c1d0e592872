using System.Globalization;

namespace Zuvivi.Social;

/// <summary>Gifts, blocking, errors and countdown texts that the friend services share.</summary>
public static partial class QVFriendUtils
{
    /// <summary>The profile type of a camp that belongs to no player.</summary>
    public const int BuiltInProfile = 1;

    public static void DropGiftsInCamp(List<string> giftIds)
    {
        var gifts = new List<SaveData_DrawnObject>();
        foreach (string name in giftIds)
        {
            if (MatchObjectDefinition.TryGetValue(name, out var definition) && DrawnObject.Create_SaveData(definition) is { } gift)
                gifts.Add(gift);
            else
                GuiManager.ErrorMessage("Tried to collect friend gift but definition does not exist: " + name);
        }
        if (gifts.Count > 0)
            GameRewardHelper.DropHere(gifts, "Dialogs/Friend_Gift_Orb_Label");
    }

    /// <summary>Whether the user may be blocked or reported. It shows nothing.</summary>
    public static bool ShowBlockOrReportUser(QVUserModel? userModel, Action? onBlockAction) =>
        TolmiraAppConfig.FRIEND_REPORTING_ENABLED && userModel is QVUserModel.Friend { ProfileType: not BuiltInProfile, IsBlocked: false };

    public static Action GetDefaultBlockAction(QVUserModel? userModel) => () => (userModel as QVUserModel.Friend)?.IsBlocked = true;

    internal static string GiftCooldownText(TimeSpan left) =>
        string.Format(
            null,
            LocalizedText.Event_Camp_Side_Button_Before,
            "\n" + Timer.GetDisplayString((float)Math.Max(left.TotalSeconds, 0), false)
        );

    internal static string InviteCooldownText(TimeSpan left) =>
        string.Format(null, LocalizedText.Friend_Social_Zuvivi_Come_Back, UIUtil.GetFormatTime_BySecond_TwoUnit(left));

    /// <summary>The earliest date for a text that isn't a tick count.</summary>
    internal static DateTime FromTicks(string text) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out long ticks) && ticks <= DateTime.MaxValue.Ticks
            ? new(ticks, DateTimeKind.Utc)
            : DateTime.MinValue;
}
