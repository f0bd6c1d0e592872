using System.Collections;

namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class QVZereHud
{
    private bool MaySpeak => Object.ActiveInHierarchy && !Game.InAnEventArea;

    public void ShowGoalBubble(string templateName, int count)
    {
        if (!MaySpeak || !MatchObjectDefinition.ContainsKey(templateName))
            return;
        ShowForAWhile(goalBubble);
        goalBubble.SetInfo(templateName, count);
    }

    public void ShowGenericBubble(string spriteName, string text, string info)
    {
        if (!MaySpeak)
            return;
        ShowForAWhile(genericBubble);
        genericBubble.SetInfo(spriteName, text, info);
    }

    public void SetExpression(Expression expression, float chance = 1)
    {
        if (MaySpeak && !isAnimating && !Game.InAHomeArea && Globals.Chance(chance))
            StartRoutine(Express(expression));
    }

    public void PlayRandomSound(Expression expression)
    {
        List<Sound>[] clips =
        [
            [],
            happyClips,
            attentionCLips,
            worriedClips,
            surprisedClips,
            impressedClips,
        ];
        if (clips[(int)expression] is { Count: > 0 } own)
            AudioManager.Play(Globals.RandomElement(own));
    }

    private static void ShowForAWhile(Component bubble)
    {
        bubble.SetActive(true);
        bubble.StartRoutine(DelayInvoke.Run(() => bubble.SetActive(false), K_GOAL_DURATION));
    }

    private IEnumerator Express(Expression expression)
    {
        isAnimating = true;
        Tween.PunchScale(faceSprite.Object, "Bounce");
        PlayRandomSound(expression);
        ShowFace(expression);
        yield return Wait.Seconds(Globals.Random(K_EXPRESSION_DURATION_MIN, K_EXPRESSION_DURATION_MAX));
        ShowFace(Expression.Normal);
        isAnimating = false;
    }
}
