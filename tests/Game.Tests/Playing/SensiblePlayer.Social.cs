namespace Zuvivi.Tests.Playing;

// Mail and friends.
internal sealed partial class SensiblePlayer
{
    private bool UseSocialPanel(PopupUIBase panel)
    {
        switch (panel)
        {
            case UIPanel_EmailPanel:
                if (Press("View/Rows/[^/]*") && Press("Mail/Claim"))
                    Life.Count("mails");
                break;
            case UIPanel_Friend when Life.IsFirstToday("friends"):
                if (Life.Day % 7 == 2 && Press("TabAdd"))
                    Press("InviteAll");
                Press("TabRequests");
                Press("Requests/AcceptAll");
                Press("TabFriends");
                PressEach("Gifts/(TakeAll|SendAll|Claim)");
                if (Life.Day % 7 == 3)
                    VisitFriend();
                break;
            case UIPanel_EventRankMain when Life.Day % 7 == 5:
                VisitFriend();
                break;
            default:
                return false;
        }
        return true;
    }

    private void ReadMail()
    {
        if (!Hud.IsEmailBtnShown || !MailUtil.HasUnReadMail())
            return;
        if (Hud.GetFoldBtnsState() && Buttons(Hud.Object, "Btn_Fold").Exists(Press))
            Wait(0.5f);
        Buttons(Hud.Object, "Btn_EMail").Exists(Press);
    }

    private void VisitFriend()
    {
        if (!Buttons(Top!.Object, "Visit").Exists(Click))
            return;
        WaitUntil(static () => Game.GameState == GameStateID.InFriendCamp, "a friend's camp");
        Wait(3);
        var card = World.Current.FindFirst<UIPanel_FriendPanel>()!.Object;
        Buttons(card, "Card/Like").Exists(Click);
        Wait(1);
        Buttons(card, "Card/Leave").Exists(Click);
        WaitForArrival(Level.LevelHomeID);
        Life.Count("camps visited");
    }
}
