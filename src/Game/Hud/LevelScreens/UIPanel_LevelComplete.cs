namespace Zuvivi.Hud;

/// <summary>The win screen. The level's win sequence shows its pieces one after the other.</summary>
public sealed class UIPanel_LevelComplete : Component
{
    [Authored]
    private Component_UITransition bg { get; set; } = null!;

    [Authored]
    private Widget Headline_LevelCompleteBanner { get; set; } = null!;

    [Authored]
    private SceneObject tapToContinue { get; set; } = null!;

    [Authored]
    private SceneObject Win_Star_Container { get; set; } = null!;

    [Authored]
    private Widget[] emptyStars { get; set; } = [];

    [Authored]
    private Widget[] fullStars { get; set; } = [];

    [Authored]
    private Component_UITransition Win_AllScoreContainer { get; set; } = null!;

    [Authored]
    private Label Win_Label_HighScore { get; set; } = null!;

    [Authored]
    private Label Win_Label_YourScore { get; set; } = null!;

    [Authored]
    private SceneObject Win_NewHighScoreStamp { get; set; } = null!;

    /// <summary>The stamps for a good, a great and an epic score.</summary>
    [Authored]
    private SceneObject[] qualityStamps { get; set; } = [];

    public void ShowBanner()
    {
        bg.Show();
        tapToContinue.SetActive(false);
        Land(Headline_LevelCompleteBanner.Object, 0.3f, 0.45f, EaseKind.BackOut);
        Globals.CreateUIParticles("ParticleRoot_LevelCompleteHeadline", Headline_LevelCompleteBanner);
    }

    public void BeginStars(bool hasStars)
    {
        tapToContinue.SetActive(true);
        foreach (var star in emptyStars.Concat(fullStars))
            star.SetActive(false);
        Win_Star_Container.SetActive(hasStars);
    }

    /// <param name="starNum">Counted from 1.</param>
    public void StarSlam(int starNum, bool earned, bool isLast)
    {
        if (!earned)
        {
            Land(emptyStars[starNum - 1].Object, 0.5f, 0.25f, EaseKind.BackOut);
            AudioManager.Play(AudioManager.SFX_EmptyStarAppearsOnWinScreen);
            return;
        }
        var star = fullStars[starNum - 1];
        star.SetActive(true);
        Globals.CreateUIParticles("ParticleRoot_StarSlam", star);
        Land(star.Object, 2.4f, 0.28f, EaseKind.BackOut);
        Tween.ShakeCamera(2);
        PlayStarSound(starNum);
        AudioManager.Play(AudioManager.SFX_StarAppearsOnWinScreen_SupplementImpact);
        if (isLast)
            AudioManager.Play(AudioManager.SFX_GotAllStarsOnWinScreen);
    }

    public static void PlayStarSound(int starNum) =>
        AudioManager.Play(
            starNum switch
            {
                3 => AudioManager.SFX_StarAppearsOnWinScreen_Star3,
                2 => AudioManager.SFX_StarAppearsOnWinScreen_Star2,
                _ => AudioManager.SFX_StarAppearsOnWinScreen_Star1,
            }
        );

    public void Win_ShowScoreUIChunk(int highScore)
    {
        Win_Label_HighScore.Text = highScore.ToThousandthString();
        ShowScore(0);
        Win_NewHighScoreStamp.SetActive(false);
        Win_AllScoreContainer.Show();
    }

    public void ShowScore(int points) => Win_Label_YourScore.Text = points.ToThousandthString();

    public void AttachQualityStamp(WinStampTierID tier)
    {
        if (tier == WinStampTierID.NONE)
            return;
        Land(qualityStamps[(int)tier - 1], 2, 0.25f, EaseKind.BackOut);
        AudioManager.Play(AudioManager.SFX_Bundle_WinQualityStamps, BundlePlayTypeID.Sequential);
    }

    public void ShowNewHighScore()
    {
        Win_Label_HighScore.Text = Win_Label_YourScore.Text;
        Land(Win_NewHighScoreStamp, 2, 0.25f, EaseKind.BackOut);
        AudioManager.Play(AudioManager.SFX_WinNewHighScore);
    }

    public void HideResults()
    {
        Win_AllScoreContainer.Hide();
        Win_Star_Container.SetActive(false);
    }

    public void HideBanner()
    {
        Headline_LevelCompleteBanner.SetActive(false);
        tapToContinue.SetActive(false);
    }

    public void HideBackground() => bg.Hide();

    private static void Land(SceneObject piece, float fromScale, float seconds, EaseKind ease)
    {
        piece.SetActive(true);
        piece.LocalScale = new Vector3(fromScale, fromScale, 1);
        Tween.ScaleTo(piece, "Land", seconds, 1, 1, ease);
    }
}
