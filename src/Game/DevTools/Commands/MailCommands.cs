using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>The command that sends test mails.</summary>
internal static class MailCommands
{
    internal enum Kind
    {
        User,
        Server,
        Pass,
        Common,
        Land,
        Event,
    }

    [Command("mail", "mail common gems:5,Mushroom_3:2: sends a test mail; also user, server, pass, land 2, event GIFTS NAME \"END TIME\"")]
    internal static IEnumerator Send(Kind kind, string value = "", string eventName = "", string endTime = "")
    {
        var debug = DebugManager.Instance;
        int land = 0;
        if (kind == Kind.Land && (!int.TryParse(value, out land) || land < 1 || land > PremiumLandManager.Count))
            throw new CommandException($"Name a land from 1 to {PremiumLandManager.Count}.");
        try
        {
            if (kind is Kind.Common or Kind.Event)
                DebugManager.ParseMailGitfs(value);
        }
        catch (FormatException e)
        {
            throw new CommandException(e.Message);
        }
        (debug.mail_gifts, debug.eventMail_gifts, debug.eventMail_eventName, debug.eventMail_endTime) = (value, value, eventName, endTime);
        return Deliver(
            kind switch
            {
                Kind.User => DebugManager.SendUserMail,
                Kind.Server => DebugManager.SendServerMail,
                Kind.Pass => DebugManager.SendBattlePassMail,
                Kind.Common => debug.SendCommonMail,
                Kind.Land => () => DebugManager.SendUnlockLandMail(land),
                _ => debug.SendEventMail,
            }
        );
    }

    // A test mail needs the sign-in and the mails that are there, and is listed after the next read.
    private static IEnumerator Deliver(Action send)
    {
        const double Patience = 5;
        double start = Session.Clock.RealTime;
        while (!ServerManager.IsCanSend() || !Mail_User.Instance.is_SyncData)
        {
            if (Session.Clock.RealTime - start > Patience)
                throw new CommandException("No mail can be sent while uploads are off.");
            yield return null;
        }
        send();
        Mail_User.Instance.Request();
        yield return Wait.Until(static () => Mail_User.Instance.is_SyncData);
    }
}
