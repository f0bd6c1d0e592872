namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Player_BaseInfo
{
    public void SendGoogleID()
    {
        if (!Game.GoogleID.IsNullOrEmpty())
            UpdateField("googleId", "googleId", googleId = Game.GoogleID);
    }

    public void SendAppleID()
    {
        if (!Game.AppleID.IsNullOrEmpty())
            UpdateField("appleId", "appleId", appleId = Game.AppleID);
    }

    public void SendFacebookID()
    {
        if (UExt.IsNumeric(Game.FacebookID))
            UpdateField("facebookID", "facebookId", facebookId = Game.FacebookID);
    }

    public void ClearFacebookID()
    {
        if (Game.FacebookID.IsNullOrEmpty())
            UpdateField("facebookID", "facebookId", "");
    }
}
