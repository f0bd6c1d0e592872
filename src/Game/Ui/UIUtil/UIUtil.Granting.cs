/*
 * Gives rewards through GameRewardHelper, in the current level or outside it, and lets the player
 * hear or see it. The two ByNameCount methods meet in GiveOne, which gives a single reward and may
 * show a toast. The GiveReward_WithTip overloads turn their input into a list of GiftReward and
 * end in the one that may open the reward panel.
 */
namespace Zuvivi.Ui;

// Giving rewards, with a sound and sometimes a tip.
public static partial class UIUtil
{
    private const string OrbLabel = "Dialogs/Level_UI_Reward";

    /// <summary>
    /// The reason is made from the name: "gold" gives "getReward_gold".
    /// </summary>
    public static void GiveRewardInCurrentLevel_ByNameCount(string name, int count, bool ShowTip) =>
        GiveOne(name, count, "getReward_" + name, ShowTip, giveInCurrentLevel: true);

    public static void GiveRewardInGarden_ByNameCount(string name, int count, string reason, bool ShowTip) =>
        GiveOne(name, count, reason, ShowTip, giveInCurrentLevel: false);

    public static void GiveReward_WithTip(string tipName, string templateName, int num, string reason, bool giveInCurrentLevel, bool showRewardPanel) =>
        GiveReward_WithTip(tipName, [new GiftReward(templateName, num)], reason, giveInCurrentLevel, showRewardPanel);

    public static void GiveReward_WithTip(string tipName, List<GiftReward>? rewards, string reason, bool giveInCurrentLevel, bool showRewardPanel)
    {
        // Turns away an empty list and null, also the null that the RewardItem overload passes on.
        if (rewards is not { Count: > 0 })
            return;
        GameRewardHelper.AddOrbFromGiftReward(rewards, OrbLabel, giveInCurrentLevel, gemsReason: reason);
        // The rewards are given by now; this skips the sound along with the panel.
        if (!showRewardPanel)
            return;
        AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
        PackUtil.ShowRewards(0, rewards, tipName, null, forceHide: true);
    }

    public static void GiveReward_WithTip(string tipName, List<RewardItem>? rewardItems, string reason, bool giveInCurrentLevel) =>
        GiveReward_WithTip(tipName, rewardItems?.ConvertAll(item => new GiftReward(item.TemplateName, item.Num)), reason, giveInCurrentLevel, true);

    /// <summary>Marks a mail as received, at home. Its gifts are given by the caller.</summary>
    public static void GiveGiftItemInHome(Mail_Reward mail)
    {
        // Without gifts the mail stays unmarked and an error is logged; away from home it stays
        // unmarked too, but silently.
        if (mail.gift is not { Count: > 0 })
            Session.Log.Error("gift list is null or gift count is zero");
        else if (Game.InAHomeArea)
            MailUtil.SetReceived(mail);
    }

    private static void GiveOne(string name, int count, string reason, bool showTip, bool giveInCurrentLevel)
    {
        // A count below 1 or a missing name gives nothing, with neither sound nor tip.
        if (count < 1 || string.IsNullOrEmpty(name))
            return;
        GameRewardHelper.AddOrbFromGiftReward([new GiftReward(name, count)], OrbLabel, giveInCurrentLevel, gemsReason: reason, directSend: giveInCurrentLevel);
        AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
        if (showTip)
            Toast.ShowTip(LocalizedText.Get("SceneUI/Receive_Reward").Replace("{0}", GetShowNameByTemplateName(name), StringComparison.Ordinal), InfoTextColorID.Green);
    }
}
