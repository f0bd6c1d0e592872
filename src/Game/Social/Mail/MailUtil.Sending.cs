using System.Globalization;

namespace Zuvivi.Social;

// The mails that the game sends itself.
public static partial class MailUtil
{
    private const int UpdateRewardDays = 30;

    private static GameVersionHelper Versions => GameVersionHelper.Instance;

    private static bool IsMailButtonShown => CommonUISystem.Instance?.mainPanel.OrNone() is { IsEmailBtnShown: true };

    public static string GetUpdateReminderMailRecord() => VersionOf(CustomSaveData.GetInstance().updateReminderMailRecord);

    public static void SetUpdateReminderMailRecord(string curVersion) => CustomSaveData.GetInstance().updateReminderMailRecord = curVersion;

    public static string GetUpdateRewardMailRecord() => VersionOf(CustomSaveData.GetInstance().updateRewardMailRecord);

    public static void SetUpdateRewardMailRecord(string curVersion) => CustomSaveData.GetInstance().updateRewardMailRecord = curVersion;

    public static void CheckVersionToSendReminderMail()
    {
        // A new player's record stays at this version: the next one is news.
        SetUpdateReminderMailRecord(GetUpdateReminderMailRecord());
        if (Versions.CanSendRemindEmail(GetUpdateReminderMailRecord(), CompareOption.Large) && IsMailButtonShown)
            SendMailWithAnUpdate();
    }

    public static void CheckVersionToSendRewardMail()
    {
        SetUpdateRewardMailRecord(GetUpdateRewardMailRecord());
        if (Versions.CanSendRewardEmail(GetUpdateRewardMailRecord(), CompareOption.Large) && IsMailButtonShown)
            SendMailWithAnReward();
    }

    public static void SendMailWithAnUpdate() =>
        AutoAddUserEmails(
            Mail_Reward.Create(Mail.UpdateReminder, "Script/NewVersion_Mail_Tittle", "Script/NewVersion_Mail_Message", Mail.DefaultDays)
        );

    public static void SendMailWithAnReward() =>
        SendWithGifts(
            Mail_Reward.Create(
                Mail.UpdateReward,
                "Script/NewVersion_Mail_Rewards_Tittle",
                "Script/NewVersion_Mail_Rewards_Message",
                UpdateRewardDays
            ),
            UpdateRewards()
        );

    /// <summary>
    /// Mails what an activity still owes. The mail is saved at once: put <see cref="QVSaveLoad.Together"/> around this and the
    /// activity's own mark.
    /// </summary>
    /// <param name="run">Names the activity and its run.</param>
    /// <param name="gifts">Each with the name of its prize. A prize of a run is mailed once.</param>
    /// <param name="title">A term, or the text itself.</param>
    public static void SendUnreceivedRewardMail(
        string run,
        IEnumerable<(string Prize, GiftItem Gift)> gifts,
        string title,
        string content,
        int days
    )
    {
        var owed = gifts.Where(gift => !MailRecorder.Instance.WasMailed(run, gift.Prize)).ToList();
        if (owed.Count == 0)
            return;
        var mail = Mail_Reward.Create("UnreceivedReward", title, content, days);
        MailRecorder.Instance.SetMailed(run, owed.Select(static gift => gift.Prize).Distinct(), mail.ID());
        SendWithGifts(mail, owed.ConvertAll(static gift => gift.Gift));
    }

    /// <summary>The same for a run with one prize.</summary>
    public static void SendUnreceivedRewardMail(string run, List<GiftItem>? gifts, string title, string content, int days) =>
        SendUnreceivedRewardMail(run, (gifts ?? []).Select(static gift => ("", gift)), title, content, days);

    public static void SendUnreceivedRewardMail(string run, List<GiftReward>? rewards, string title, string content, int days) =>
        SendUnreceivedRewardMail(run, rewards?.ConvertAll(static reward => new GiftItem(reward.name, reward.num)), title, content, days);

    public static void SendLocalCommonRewardMail(
        string run,
        IEnumerable<(string Prize, GoodsData Goods)> goods,
        string content,
        int days
    ) =>
        SendUnreceivedRewardMail(
            run,
            goods.Select(static item =>
                (item.Prize, new GiftItem(item.Goods.goodsType == GoodsType.Premium ? "gems" : item.Goods.goodsName, item.Goods.goodsCount))
            ),
            Mail_Reward.GameSender,
            content,
            days
        );

    // Without a record the player is new, and isn't thanked for an update.
    private static string VersionOf(string record) => record.Length > 0 ? record : Versions.GetLocalVersion();

    private static void SendWithGifts(Mail_Reward mail, List<GiftItem>? gifts)
    {
        mail.gift = [.. gifts ?? []];
        if (mail.gift.Count > 0)
            AutoAddUserEmails(mail);
    }

    // Each value is "name,count".
    private static List<GiftItem> UpdateRewards()
    {
        var gifts = new List<GiftItem>();
        foreach (
            string? text in ValuesOf(
                RemoteConfig.Instance.TryGetRemoteConfig(RemoteConfig.versionUpdateRewards),
                "The list of update rewards"
            )
        )
            if (text?.Split(',') is [var name, var number, ..] && int.TryParse(number, CultureInfo.InvariantCulture, out int count))
                gifts.Add(new GiftItem(name, count));
        return gifts;
    }
}
