namespace Zuvivi.Scenes;

/// <summary>The panel of the older friends layer.</summary>
internal static class OlderFriendScenes
{
    [Scene("older-friends", Backdrop.Garden)]
    public static void Friends() => Open(0);

    [Scene("older-friends-messages", Backdrop.Garden)]
    public static void Messages() => Open(1);

    [Scene("older-friends-add", Backdrop.Garden)]
    public static void Add() => Open(2);

    private static void Open(int tab)
    {
        var friends = FriendsSystem.Instance;
        friends.MyFriendList =
        [
            new("n4", "Otter Bend", "Profile_picture_9", 570, 95),
            new("n8", "Lantern Hill", "Profile_picture_17", 4000, 260),
        ];
        friends.messageList =
        [
            new("n4", "Otter Bend", "Profile_picture_9", FriendsMessageType.Gift),
            new("n2", "Plum Corner", "Profile_picture_6", FriendsMessageType.FriendsRequest),
        ];
        friends.recommendFriendsList = [new("n7", "Muddle End", "Profile_picture_15", 2650, 210)];
        friends.SaveFriendList();
        ((UIPanel_Friends)UIManager.Instance!.OpenUIPanel("UIPanel_Friends")!).SwitchTabBtn(tab, true);
    }
}
