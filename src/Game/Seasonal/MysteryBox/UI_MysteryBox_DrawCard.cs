namespace Zuvivi.Seasonal;

/// <summary>A card of the mystery box that turns over and shows its reward.</summary>
public sealed class UI_MysteryBox_DrawCard : Component
{
    private const float HalfTurnTime = 0.4f;

    private static readonly Vector3 edgeOn = new(0.01f, 1.12f, 1);

    private GiftReward thisCardShow;

    /// <summary>The picture that shows while the card lies face down.</summary>
    [Authored]
    private SceneObject frontSp { get; set; } = null!;

    [Authored]
    private SpriteWidget face { get; set; } = null!;

    [Authored]
    private SceneObject effect { get; set; } = null!;

    [Authored]
    private KitIcon icon { get; set; } = null!;

    [Authored]
    private Label amount { get; set; } = null!;

    public void SetInfo(GiftReward reward) => thisCardShow = reward;

    public void StartAnime() => Motion.ScaleTo(Object, edgeOn, HalfTurnTime).OnComplete(SecondAnime);

    private void SecondAnime()
    {
        bool isEggOfTheMonth = MysteryBoxMgr.Instance.GetPoolsList().Exists(row => row.isSpReward && row.reward.name == thisCardShow.name);
        frontSp.SetActive(false);
        face.Object.SetActive(true);
        face.SpriteName = isEggOfTheMonth ? "kit_card_gold" : "kit_card_paper";
        amount.Text = UIUtil.GetGiftRewardShowCount(thisCardShow);
        AudioManager.Play(isEggOfTheMonth ? AudioManager.SFX_Open_EggChest : AudioManager.SFX_GemAppear);
        Motion
            .ScaleTo(Object, Vector3.One, HalfTurnTime)
            .OnComplete(() =>
            {
                effect.SetActive(true);
                icon.ShowReward(thisCardShow.name!);
                icon.Object.LocalScale = new Vector3(0.1f, 0.1f, 1);
                Motion.ScaleTo(icon.Object, Vector3.One, 1).SetEase(EaseKind.BackOut);
            });
    }
}
