/*
 * Draws one level button and runs its animations. SetLevel is the full refill: it stops running
 * routines, resets the avatar and sets number, look and stars, so callers place the avatar after
 * it. SetStar and SetAvatar can also be called alone to animate a single change. The routines
 * Reveal, HideAvatar and MoveAvatar finish what the tweens begin, and stopping them midway is
 * covered by the resets in SetLevel and SetAvatar.
 */
using System.Collections;

namespace Zuvivi.Hud;

/// <summary>A level's button on the map: its number, stars and look, and the player's avatar when it is the next to play.</summary>
public sealed partial class ChooseLevelPageItem : UIBase
{
    private static readonly Color blueEffect = Color.FromBytes(17, 99, 210);
    private static readonly Color redEffect = Color.FromBytes(114, 0, 174);
    /// <summary>
    /// Local position of the avatar above its button; a flight ends here.
    /// </summary>
    private static readonly Vector3 avatarRest = new(0, 150, 0);

    [Authored]
    private SceneObject mainContainer { get; set; } = null!;

    [Authored]
    private Widget scaleContainer { get; set; } = null!;

    [Authored]
    private Button levelBtn { get; set; } = null!;

    [Authored]
    private PressScale levelScale { get; set; } = null!;

    [Authored]
    private Widget levelBG { get; set; } = null!;

    [Authored]
    private SceneObject levelNormal { get; set; } = null!;

    [Authored]
    private SceneObject levelUncompleted { get; set; } = null!;

    [Authored]
    private SceneObject levelChallenge { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private SceneObject starContainer { get; set; } = null!;

    [Authored]
    private SceneObject[] emptyStars { get; set; } = [];

    [Authored]
    private Widget[] fullStars { get; set; } = [];

    [Authored]
    private SceneObject inLevelLabel { get; set; } = null!;

    [Authored]
    private SceneObject avatarContainer { get; set; } = null!;

    [Authored]
    private TweenPosition avatarTweenPosition { get; set; } = null!;

    [Authored]
    private PictureWidget avatarTexture { get; set; } = null!;

    [Authored]
    private SceneObject rays { get; set; } = null!;

    [Authored]
    private SceneObject comingSoonContainer { get; set; } = null!;

    /// <summary>Null while the button is locked.</summary>
    public LevelData? LevelData { get; private set; }

    /// <param name="level">None shows the button locked.</param>
    /// <param name="tween">The button grows out of its locked look.</param>
    public void SetLevel(LevelData? level, int stars, bool tween)
    {
        LevelData = level;
        // A reveal that ran on after a refill would take the locked look away.
        StopAllRoutines();
        // Stopped routines may leave the avatar half hidden or in flight, so it is put back to
        // rest and hidden.
        SetAvatar(false, false);
        levelBtn.IsEnabled = levelScale.Enabled = level is not null;
        levelBG.Alpha = 1;
        // The locked look is visible on a locked button, and also at the start of a reveal, which
        // fades it out.
        levelBG.SetActive(level is null || tween);
        scaleContainer.SetActive(level is not null);
        // The mark needs a save file of the level, and is left out if the level's data says that
        // its current state is to be deleted.
        inLevelLabel.SetActive(level is { IsDeleteCurrentLevel: false } && Level.LevelSaveFileExists(level.LevelID));
        if (level is null)
            return;
        levelLabel.Text = level.LevelIndex.ToThousandthString();
        levelLabel.EffectColor = level.IsChallenge ? redEffect : blueEffect;
        levelChallenge.SetActive(level.IsChallenge);
        levelNormal.SetActive(level is { IsChallenge: false, EverCompleted: true });
        levelUncompleted.SetActive(level is { IsChallenge: false, EverCompleted: false });
        // Whether the row shows depends on the level's present stars, but how many are lit depends
        // on the argument. A level that went from 1 star to 3 can thus show the row with 1 lit
        // before the others are animated.
        SetStar(LevelManager.Instance!.GetDisplayStarsNum(level) > 0, stars, false);
        // A reveal cut short may have left the button small or half transparent, so its tween is
        // stopped before scale and alpha are reset.
        Tweener.Stop(scaleContainer.Object);
        (scaleContainer.Alpha, scaleContainer.Object.LocalScale) = (1, Vector3.One);
        if (tween)
            StartRoutine(Reveal());
    }

    /// <param name="tween">The last of the stars lights up.</param>
    public void SetStar(bool show, int count, bool tween)
    {
        starContainer.SetActive(show);
        // A count above the number of star widgets leaves the single stars as they were.
        if (!show || count > fullStars.Length)
            return;
        for (int i = 0; i < fullStars.Length; i++)
        {
            // With 3 widgets and a count of 2, full stars 0 and 1 and empty star 2 are shown.
            // There must be at least as many empty stars as full ones.
            emptyStars[i].SetActive(i >= count);
            fullStars[i].SetActive(i < count);
        }
        // A count of 0 has no last star, and the index below would be -1.
        if (!tween || count < 1)
            return;
        var star = fullStars[count - 1];
        Globals.CreateUIParticles("ParticleRoot_LevelStar", star);
        Tween.PunchScale(star.Object, "LightStar");
        UIPanel_LevelComplete.PlayStarSound(count);
    }

    /// <summary>The avatar stands still until it leaves for another button.</summary>
    public void StopBobbing() => avatarTweenPosition.Enabled = false;

    public void SetIsCommingSoon(bool isComingSoon)
    {
        mainContainer.SetActive(!isComingSoon);
        comingSoonContainer.SetActive(isComingSoon);
    }

    /// <param name="tween">The avatar shrinks away, or flies here from its last button.</param>
    public void SetAvatar(bool current, bool tween)
    {
        // A tween still running would go on moving the avatar after the reset below.
        Tweener.Stop(avatarContainer);
        rays.SetActive(current);
        // The bobbing waits while the avatar flies in, and MoveAvatar turns it on after landing.
        avatarTweenPosition.Enabled = current && !tween;
        if (!current && tween)
        {
            Tween.ScaleTo(avatarContainer, "avatar_scale_to_hide", 0.25f, 0, 0, EaseKind.QuadIn);
            Tween.MoveTo(avatarContainer, "avatar_move_to_Hide", true, 0.25f, 0, 20, EaseKind.QuadIn);
            // The avatar stays active while it shrinks, and the routine hides it afterwards.
            StartRoutine(HideAvatar());
            return;
        }
        // Shrinking leaves the avatar at scale 0 and off its place, so both are restored even when
        // it is being hidden.
        avatarContainer.SetActive(current);
        (avatarContainer.LocalPosition, avatarContainer.LocalScale) = (avatarRest, Vector3.One);
        if (!current)
            return;
        // Showing the avatar needs the common UI to exist; without a profile component the picture
        // is empty.
        avatarTexture.Texture = CommonUISystem.Instance!.profileCom?.Texture;
        if (tween)
            StartRoutine(MoveAvatar());
    }

    [Authored]
    public void ClickLevelBtn()
    {
        // A locked button has no level, so a click on it does nothing.
        if (LevelData is not null)
            UIManager.Show(new LevelInfoModalDialogDefinition(LevelData), ShowUIType.AddFirst, hideFirstUI: false);
    }

    private IEnumerator Reveal()
    {
        // The scale tween starts from half size and takes 0.6 seconds, a little longer than the
        // fade below.
        scaleContainer.Object.LocalScale = new Vector3(0.5f, 0.5f, 1);
        Tween.ScaleTo(scaleContainer.Object, "ShowBtnBg", 0.6f, 1, 1, EaseKind.ElasticOut);
        // The button is opaque after 0.1 seconds, while the locked look fades over the whole 0.5:
        // at 0.25 seconds their alphas are 1 and 0.5.
        for (float time = 0; time < 0.5f; time += Session.Clock.FrameTime)
        {
            (scaleContainer.Alpha, levelBG.Alpha) = (Math.Min(time / 0.1f, 1), 1 - time / 0.5f);
            yield return null;
        }
        // A long frame can end the loop early: if the first takes 0.6 seconds, the loop has only
        // run at time 0 and left the alpha at 0.
        scaleContainer.Alpha = 1;
        levelBG.SetActive(false);
    }

    private IEnumerator HideAvatar()
    {
        // The tweens take 0.25 seconds, so they are over before the avatar disappears.
        yield return Wait.UnscaledSeconds(0.3f);
        avatarContainer.SetActive(false);
    }

    private IEnumerator MoveAvatar()
    {
        // Without an old button there is no flight; the avatar stands at its rest position and
        // begins to bob after the same wait.
        if (LevelManager.Instance!.avatarUIInfo.oldChooseLevelPageItem.OrNone() is { } old)
        {
            // The avatar is shifted by the distance between the buttons, so it starts above the
            // old one. With the old button at x 100 and this one at 300 it starts 200 to the left
            // and flies back to its rest.
            avatarContainer.Position += old.Position - Position;
            Tween.MoveTo(avatarContainer, "avatar_move", true, 2, avatarRest.X, avatarRest.Y);
        }
        // The wait equals the length of the flight, so bobbing doesn't begin before the avatar has
        // landed.
        yield return Wait.UnscaledSeconds(2);
        avatarTweenPosition.Enabled = true;
    }
}
