using Zuvivi.Vosk;

namespace Zuvivi.Tests.Foundation;

public sealed class ActionKitTests : GameTest
{
    [Test]
    public void StepsRunAfterAndBesideEachOther()
    {
        var thing = new SceneObject("thing");
        var action = new ActionSequence(false);
        action.tweenList_.Add(new Action_Transform_Move { position_ = new Vector3(2, 0, 0), easeType_ = 1 });
        action.tweenList_.Add(
            new ActionScale
            {
                scale_ = new Vector3(1, 1, 0),
                easeType_ = 1,
                isParallel_ = true,
                parallelTime_ = 0.5f,
                duration_ = 0.5f,
            }
        );
        action.tweenList_.Add(new Action_Common_DelayTime { delayTime_ = 0.5f });
        action.tweenList_.Add(new Action_SceneObject_ActivateOrDeActivate { reverseSet = true });
        var copy = (ActionSequence)action.Clone();
        copy.Run(thing);

        Frames(25);
        Assert.That((thing.Position.X, thing.LocalScale.X), Is.EqualTo((1f, 1f)).Using<float>((a, b) => Math.Abs(a - b) < 0.05f));
        Frames(26);
        Assert.That((thing.Position.X, thing.LocalScale.X, thing.Active), Is.EqualTo((2f, 2f, true)));
        Frames(30);
        Assert.That(thing.Active, Is.False);
    }

    [Test]
    public void ActionsHaveOneNameAndOneDescription()
    {
        Resources.Put("GameActions", new GameActions());
        GameActionManager.InitWhenEngineStart();
        var actions = GameActionManager.GetInstance();
        var jump = actions.AddGameAction("jump", "jumps up");
        Assert.That(
            (actions.AddGameAction("hop", "jumps up"), actions.GetActionByDescription("jumps up")),
            Is.EqualTo(((GameAction?)null, jump))
        );
        actions.DeleteGameActionByName("jump");
        Assert.That((actions.GetAllActionsDescription().Count, actions.IsActionNameNotRegisted("jump")), Is.EqualTo((0, true)));
    }

    [TestCase(@"a\b\c.png", "c")]
    [TestCase("c.png", "")]
    public void NamesOfFiles(string path, string expected) => Assert.That(StringTools.GetFileNamePath(path), Is.EqualTo(expected));

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(0.02f);
    }
}
