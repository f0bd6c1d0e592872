namespace Zuvivi.Goals;

/// <summary>The plinth of the daily chest: the chest and large flames while one is ready, else small flames and a countdown.</summary>
public sealed class QVDailyChestView : Component
{
    private const float MeterHeight = -0.85f;

    private WaitMeter? meter;
    private bool isInFriendCamp;

    [Authored]
    public SceneObject Chest { get; private set; } = null!;

    [Authored]
    private SceneObject LeftFlameLarge { get; set; } = null!;

    [Authored]
    private SceneObject LeftFlameSmall { get; set; } = null!;

    [Authored]
    private SceneObject ChestLight { get; set; } = null!;

    public void OnEnterFriendCamp()
    {
        isInFriendCamp = true;
        // A tap here would claim the visitor's chest onto a board that doesn't exist.
        Get<DrawnObject>()!.InitAsDrawOnly();
        Get<Collider>()!.Enabled = false;
        Show(isReady: false);
    }

    protected override void OnStarted()
    {
        if (!isInFriendCamp && Get<DrawnObject>() is { IsIcon: false } plinth)
            meter = new WaitMeter(plinth, MeterHeight);
    }

    protected override void OnFrame()
    {
        if (meter is null)
            return;
        bool isReady = QVDailyChestsManager.IsDailyChestUnlocked();
        Show(isReady);
        if (isReady)
            meter.ShowReady(QVDailyChestsManager.GetTotalChestsCollected() + 1);
        else if (QVDailyChestsManager.IsFirstLevelWon())
            meter.ShowWait(QVDailyChestsManager.GetTimeUntilDailyChestUnlocked(), QVDailyChestsManager.GetFractionOfTimeLeft());
        else
            meter.Hide();
    }

    private void Show(bool isReady)
    {
        Chest.SetActive(isReady);
        LeftFlameLarge.SetActive(isReady);
        LeftFlameSmall.SetActive(!isReady);
        ChestLight.SetActive(isReady && QVDailyChestsManager.IsShowLight());
    }
}
