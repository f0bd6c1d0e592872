using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>The intro comic: pictures with typed captions, then the camp. Nothing in the game opens it so far.</summary>
public sealed class ChangeAnimation : Component
{
    private const float SecondsPerLetter = 0.05f;

    private int frameCounter;
    private bool playEnd;

    [Authored]
    private List<Sprite> spritesLoaded { get; set; } = [];

    /// <summary>A caption term for each picture.</summary>
    [Authored]
    private List<string> texts { get; set; } = [];

    [Authored]
    private SpriteWidget spriteOfPanel { get; set; } = null!;

    [Authored]
    private TextFade showLabel { get; set; } = null!;

    [Authored]
    private float delayTime { get; set; } = 0.5f;

    [Authored]
    public void ClickSkipGuideStep()
    {
        if (playEnd)
            return;
        QVAnalyticsHelper.SendLoadEvent("click_skip_guide", frameCounter);
        EnterCamp();
    }

    protected override void OnStarted() => StartRoutine(Play());

    private IEnumerator Play()
    {
        while (frameCounter < spritesLoaded.Count && !playEnd)
        {
            spriteOfPanel.Sprite = spritesLoaded[frameCounter];
            showLabel.Show(LocalizedText.Get(texts[frameCounter]), SecondsPerLetter, frameCounter == 0 ? 2.5f : 3);
            frameCounter++;
            yield return Wait.Seconds(delayTime);
            yield return Wait.Until(() => !showLabel.IsShowing);
        }
        if (!playEnd)
            EnterCamp();
    }

    private void EnterCamp()
    {
        playEnd = true;
        GuidePlayManager.FinishStep(GuidePlayManager.GUIDE_START_PLAYANIMATION);
        QVAnalyticsHelper.SendLoadEvent("guide_enter_camp", 1);
        Game.LoadLevelScene();
    }
}
