using System.Collections;

namespace Zuvivi.Worlds;

// Pulses, short texts over the world, and things that happen a little later.
public sealed partial class Globals
{
    private const float PulseSeconds = 1.5f;
    private const float PulseGap = 0.001f;
    private const float FaintFog = 70 / 255f;
    private const float ThickFog = 220 / 255f;

    /// <summary>Lets a fog sprite swing between faint and thick for as long as it is there.</summary>
    public static void SetFogAlpha(SceneObject obj)
    {
        // The season land asks again with every leaf; a second pulse would fight the first one.
        if (obj.Get<SpriteRenderer>() is { } sprite && Session.Of<Pulses>().Running.Add(sprite))
            DoColor1(sprite, PulseSeconds);
    }

    public static void DoColor1(SpriteRenderer spriteRenderer, float time) => Pulse(spriteRenderer, FaintFog, time, DoColor2);

    public static void DoColor2(SpriteRenderer spriteRenderer, float time) => Pulse(spriteRenderer, ThickFog, time, DoColor1);

    public static void ShowLeafActivityFinishTip(Vector3 tipWorldPos) => ShowRedTip("Dialogs/Maple_FullyUnlocked", tipWorldPos);

    public static void ShowLeafActivityNoOpenTip(Vector3 tipWorldPos) => ShowRedTip("UI/NotOpenTips", tipWorldPos);

    /// <summary>Shows over a new creature how much stronger the camp has become.</summary>
    public void Specific_ThrowZuviviPowerFloatingText(DrawnObject? zuviviPowerOwnerToShowOver, int deltaToShow)
    {
        if (
            zuviviPowerOwnerToShowOver.Exists()
            && zuviviPowerOwnerToShowOver.Verify()
            && DrawnObject.ZuviviPowerHeadlineStyle == ZuviviPowerHeadlineStyleID.OverallDelta
            && Game.InAHomeArea
        )
            StartRoutine(ThrowPowerText(zuviviPowerOwnerToShowOver, deltaToShow));
    }

    /// <summary>Runs an action after some game time, unless the scene has changed meanwhile.</summary>
    public void WaitThenDo(float seconds, Action actionOnComplete, bool abortIfSceneChanges = true) =>
        StartRoutine(WaitAndDo(seconds, actionOnComplete, abortIfSceneChanges));

    private static IEnumerator ThrowPowerText(DrawnObject owner, int delta)
    {
        var place = owner.Position3D;
        yield return Wait.Seconds(owner.IsABeing ? 4 : 2);
        if (Game.InAHomeArea)
            FloatingText.CreateZuviviPowerUpAtLocation(owner.OrNone()?.Position3D ?? place, delta);
    }

    private static IEnumerator WaitAndDo(float seconds, Action action, bool abortIfSceneChanges)
    {
        var scene = Game.m_currentScene;
        yield return Wait.Seconds(seconds);
        if (!abortIfSceneChanges || scene == Game.m_currentScene)
            action();
    }

    private static void Pulse(SpriteRenderer sprite, float alpha, float time, Action<SpriteRenderer, float> next)
    {
        if (!sprite.Exists())
        {
            Session.Of<Pulses>().Running.Remove(sprite);
            return;
        }
        Tweener.Run(
            new TweenPlan
            {
                Target = sprite.Object,
                Name = "fogPulse",
                Kind = TweenKind.Alpha,
                To = new Vector3(alpha, 0, 0),
                Time = time,
                Ease = EaseKind.QuadInOut,
            }
        );
        DelayInvoke.DelayDo(() => next(sprite, time), time + PulseGap);
    }

    private static void ShowRedTip(string term, Vector3 place)
    {
        if (FloatingText.CreateTextObject(InfoTextColorID.Red) is not { } text)
        {
            Session.Log.Error(":::Create Floating Text Obj Error:::");
            return;
        }
        string shown = LocalizedText.Get(term);
        FloatingText.InitTextToggler(text, shown);
        FloatingText.FinishCreation(text, shown, TextTypeID.Text, place + new Vector3(0, 1.5f, 0), 1, 0, 0, 1, false);
    }

    private sealed class Pulses
    {
        public readonly HashSet<SpriteRenderer> Running = [];
    }
}
