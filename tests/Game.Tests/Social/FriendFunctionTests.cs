using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Social;

/// <summary>Every cloud function of friends, from the request through the services to the callback.</summary>
public sealed class FriendFunctionTests : SavedGameTest
{
    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    /// <summary>In an order in which each succeeds on the services' side, whatever becomes of the answers.</summary>
    private static Call[] Calls =>
        [
            new("social-init", told => Social.RequestSocialInit(true, ok => told(ok)), true, false),
            new("social-friend_messages", told => Social.RequestGetMessages(ok => told(ok)), true, false),
            new("social-accept_friend", told => Social.RequestAcceptFriend("n1", ok => told(ok)), true, false),
            new("social-decline_friend", told => Social.RequestDeclineFriend("n3", ok => told(ok)), true, false),
            new(
                "social-handle_all_message",
                told => Social.RequestHandleAllMsg("invite", 1, (ok, op) => told((ok, op))),
                (true, 1),
                (false, 0)
            ),
            new(
                "social-recommend_friends",
                told => Social.RequestGetRecommendFriendList((ok, code) => told((ok, code))),
                (true, 0),
                (false, 1)
            ),
            new(
                "social-search_friend_by_tag",
                told => Social.RequestSearchFriend("OTTER4QX", (found, code) => told($"{found?.UID} {code}")),
                "n4 0",
                " 2"
            ),
            new(
                "social-search_friend_by_tag",
                told => Social.RequestSearchFriend("\"|../", (found, code) => told($"{found?.UID} {code}")),
                " 1",
                " 2"
            ),
            new("social-invite_friend", told => Social.RequestInviteFriend("n3", ok => told(ok)), true, false),
            new("social-batch_invite", told => Social.RequestBatchInvite(["n4", "n5", "n6", "n7", "n8"], ok => told(ok)), true, false),
            new("social-send_gift", told => Social.RequestSendGift("n1", ok => told(ok)), true, false, HearsLate: true),
            new(
                "social-handle_gift_message",
                told => Social.RequestBatchHandleGift(2, ["n1", "n2", "n2"], (ok, op, count) => told((ok, op, count))),
                (true, 2, 1),
                (false, 0, 0),
                HearsLate: true
            ),
            new("social-accept_gift", told => Social.RequestAcceptGift("n1", ok => told(ok)), true, false, HearsLate: true, DaysOfGifts: 4),
            new(
                "social-check_gift_process",
                told => Social.RequestGetProcessGift((ok, times) => told((ok, times))),
                (true, 1),
                (false, 0),
                HearsLate: true
            ),
            new(
                "social-check_gift_process",
                told => Social.RequestGetProcessGift((ok, times) => told((ok, times))),
                (false, 0),
                (false, 0)
            ),
            new("social-my_friends", told => Social.RequestGetFriendList((ok, code) => told((ok, code))), (true, 0), (false, 1)),
            new("social-get_user_info", told => Social.RequestGetUserBaseInfo("n1", info => told(info is not null)), true, false),
            new(
                "social-like_click",
                told => Social.RequestLikeClick("n1", (ok, likes) => told((ok, likes))),
                (true, 8),
                (false, 0),
                HearsLate: true
            ),
            new("social-like_click", told => Social.RequestLikeClick("n1", (ok, likes) => told((ok, likes))), (false, 0), (false, 0)),
            new(
                "card-sendcard",
                told => CardManager.Instance.RequestSendCard("C07", "n1", "1", () => told(true)),
                true,
                null,
                HearsLate: true
            ),
            new(
                "card-receivecard",
                told => CardManager.Instance.RequestReceiveCard("C01", "n1", OfferTime, () => told(true)),
                true,
                null,
                HearsLate: true,
                DaysOfGifts: 1
            ),
            new("social-decline_gift", _ => Game.FriendsSystem_DeclineGift("n2"), null, null) { HasFlightCheck = false },
            new("social-send_gift", _ => Game.FriendsSystem_SendGift("n2"), null, null) { HasFlightCheck = false },
            // Only real players confirm an invitation, so the answer is no.
            new("social-confirm_invite", told => Game.FriendsSystem_ConfirmInvite(() => told(Game.ConfirmInviteNum)), null, null)
            {
                HasFlightCheck = false,
            },
            new(
                "social-task_assist",
                told => Social.RequestHelpTask("n1", (task, code) => told($"{task?.QuestID} {code}")),
                "q1 0",
                " 0",
                HearsLate: true
            )
            {
                Reply = """{"result":"ok","task_assist":1,"data":{"QuestID":"q1"}}""",
            },
            new("client_move_friends", _ => Social.RequestMoveFriends("old"), null, null) { Reply = """{"result":"ok"}""" },
            new("social-delete_friend", told => Social.RequestDeleteFriend("n1", ok => told(ok)), true, false),
        ];

    private static string OfferTime => $"{Social.MsgCardList.FirstOrDefault()?.SendTime}";

    [Test]
    public void EveryRequestEndsAndSucceedsAtMostOnce([Values("once", "twice", "late", "never")] string answer)
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(5);
        var services = NorvikSdk.Own!;
        int replies = answer switch
        {
            "never" => 0,
            "twice" => 2,
            _ => 1,
        };
        var log = new List<string>();
        Session.Log.Written += (_, line) => log.Add(line);
        foreach (var call in Calls)
        {
            for (int day = 0; day < call.DaysOfGifts; day++)
            {
                services.ClockShift += TimeSpan.FromDays(1);
                NorvikSdk.CloudFunction("social-handle_gift_message", """{"op_type":"2","friend_uids":"n1,n2,n3,n4,n5,n6,n7,n8"}""");
                game.Host.Frames(2);
            }
            if (call.Function == "card-receivecard")
            {
                Social.RequestGetMessages(null);
                game.Host.Frames(2);
            }
            if (call.Function == "social-decline_gift")
            {
                // Its reply has no route, which is reported.
                for (int reply = 0; reply < replies; reply++)
                    Session.Log.Expect("social-decline_gift no switch handle");
            }
            if (call.Reply is null)
                Script(call.Function, answer);
            var heard = new List<object>();
            call.Request(heard.Add);
            if (call.HasFlightCheck)
                call.Request(_ => Assert.Fail($"{call.Function} was sent while in flight"));
            game.Host.Frames(
                answer is "once" or "twice" ? 3
                    : call.Reply is null ? 66
                    : 70,
                0.1f
            );
            for (int reply = 0; call.Reply is not null && reply < replies; reply++)
                NorvikSdkListener.Instance.onCloudFunctionResult($"{call.Function}|{call.Reply}");
            object?[] expected =
                answer is "once" or "twice" ? [call.Answered]
                : answer == "late" && call.HearsLate ? [call.TimedOut, call.Answered]
                : [call.TimedOut];
            Assert.That(heard, Is.EqualTo(expected.OfType<object>()), call.Function);
            Assert.That(UIMostTopInteractiveMask.Instance.IsShowing() || NorvikSdk.showBarDisplay, Is.False, call.Function);
        }
        Assert.That(log, Has.None.Match("Fern Gate|Otter Bend|OTTER4QX|FERN22KD"));
    }

    /// <summary>The visit has no callback: its answer is the camp.</summary>
    [Test]
    public void AVisitLoadsTheCampAtMostOnceAndTheBusySignGoes([Values("once", "twice", "late", "never")] string answer)
    {
        using var game = new RunningGame(Folder).StartUp();
        Script("social-visit_camp", answer);
        game.Run("visit n1");
        game.Host.Frames(100, 0.1f);
        Assert.That(Game.GameState, Is.EqualTo(answer == "never" ? GameStateID.InLevel : GameStateID.InFriendCamp));
        Assert.That(NorvikSdk.showBarDisplay, Is.False);
    }

    [Test]
    public void TheTimeOutOfAnAnsweredRequestSparesTheNext()
    {
        using var game = new RunningGame(Folder).StartUp();
        var heard = new List<bool>();
        Social.RequestGetMessages(heard.Add);
        game.Host.Frames(40, 0.1f);
        NorvikSdk.Own!.Script.Late("social-friend_messages", 2);
        Social.RequestGetMessages(heard.Add);
        game.Host.Frames(30, 0.1f);
        Assert.That(heard, Is.EqualTo(new[] { true, true }));
    }

    [Test]
    public void OnlyOpenHelpRequestsAreListedAndTheyRaiseNoRedDot()
    {
        using var game = new RunningGame(Folder).StartUp();
        long end = TimeUtils.UtcNow.AddHours(1).Ticks;
        Social.RequestGetMessages(null);
        Social.ResponseGetMessages(
            Json.ReadDict(
                $$"""
                {"result":"ok","data":{
                  "1":{"type":"daily_task","uid":"open","content":{"EndTime":{{end}} } },
                  "2":{"type":"daily_task","uid":"over","content":{"EndTime":5} },
                  "3":{"type":"daily_task","uid":"done","content":{"EndTime":{{end}},"completed":{} } },
                  "4":{"uid":"untyped"}, "5":7} }
                """
            )
        );
        Assert.That((Social.MsgHelpDic.Keys.Single(), Social.HasMessages), Is.EqualTo(("open", false)));
        int? code = null;
        Social.VisitFirebaseId = "open";
        Social.RequestHelpTask("open", (_, why) => code = why);
        Social.ResponseHelpTask(new() { ["message"] = "task expired" });
        Assert.That((code, Social.MsgHelpDic.Count), Is.EqualTo((2, 0)));
    }

    [Test]
    public void TheServicesKeepTheDailyLimitsAlsoWhenTheClockIsSetBack()
    {
        using var bench = new Bench(
            content: new()
            {
                ["neighbours.json"] = """{"giftsPerDay":1,"people":[{"uid":"a","invites":true},{"uid":"b","invites":true}]}""",
                ["camps/a.json"] = """{"points":5}""",
            }
        );
        Ask("social-handle_all_message", """{"msg_type":"invite","op_type":"1"}""");
        Assert.That(
            new[] { With("send_gift", "a"), With("send_gift", "b"), With("accept_gift", "a") },
            Is.EqualTo(new[] { true, false, false })
        );
        bench.Services.ClockShift = TimeSpan.FromDays(-9);
        Assert.That(With("send_gift", "b"), Is.True);
        bench.Services.ClockShift = TimeSpan.FromDays(-8);
        Assert.That(new[] { With("accept_gift", "a"), With("accept_gift", "b") }, Is.EqualTo(new[] { true, false }));
        Assert.That(
            new[] { With("visit_camp", "a"), With("visit_camp", "b"), With("visit_camp", "../neighbours") },
            Is.EqualTo(new[] { true, false, false })
        );

        bool With(string function, string uid) => Ask("social-" + function, $$"""{"friend_uid":"{{uid}}"}""");

        bool Ask(string function, string request)
        {
            bench.Call("cloudfunction", function, request);
            return bench.Frame().Single(message => message.Contains(function)).Contains("\"result\":\"ok\"");
        }
    }

    private static void Script(string function, string answer) =>
        _ = answer switch
        {
            "twice" => NorvikSdk.Own!.Script.Twice(function),
            "late" => NorvikSdk.Own!.Script.Late(function, 6),
            "never" => NorvikSdk.Own!.Script.Never(function),
            _ => null,
        };

    /// <param name="Answered">What the callback is notified of an answer; none when it isn't called.</param>
    /// <param name="HearsLate">A success after the time-out still reaches the callback.</param>
    /// <param name="DaysOfGifts">Days on which all friends are sent a gift first.</param>
    private sealed record Call(
        string Function,
        Action<Action<object>> Request,
        object? Answered,
        object? TimedOut,
        bool HearsLate = false,
        int DaysOfGifts = 0
    )
    {
        /// <summary>A second request is dropped while the first is in flight.</summary>
        public bool HasFlightCheck { get; init; } = true;

        /// <summary>The test's own answer to a function that the services don't have.</summary>
        public string? Reply { get; init; }
    }
}
