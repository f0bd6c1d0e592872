namespace Zuvivi.Ui;

/// <summary>A reward card that can be got, locked, on sale, and bought. It leaves out what its template hasn't got.</summary>
public sealed partial class Common_Card : BaseCommonCard
{
    [Authored]
    private SpriteWidget? spCheck { get; set; }

    [Authored]
    private SpriteWidget? spLock { get; set; }

    [Authored]
    private SpriteWidget? spMask { get; set; }

    [Authored]
    private SceneObject? effect { get; set; }

    [Authored(Optional = true)]
    private SceneObject? tf_sale { get; set; }

    [Authored(Optional = true)]
    private Label? label_sale { get; set; }

    [Authored(Optional = true)]
    private Common_ButtonCtrl? btn_buy { get; set; }

    [Authored(Optional = true)]
    private Label? label_remained { get; set; }

    /// <param name="hasMask">The effect shows only inside what clips the card.</param>
    public void SetIsShowEffect(bool isShow, bool hasMask = false)
    {
        effect.TrySetActive(isShow);
        if (isShow && effect.Exists())
            foreach (var particles in effect.GetAllBelow<ParticleSystem>(includeInactive: true))
                particles.MaskMode = hasMask ? MaskMode.Clipped : MaskMode.Free;
    }
}
