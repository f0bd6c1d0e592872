/*
 * Presents the gold pass as a price button and a shaking picture that both start the same
 * purchase. Show sets the whole state for owned or unowned and can be called again after a
 * purchase. The ring's animation loops, so the owner calls StopRing when its panel hides.
 */
namespace Zuvivi.Events;

/// <summary>An event's gold pass with its price. It shines and shakes until it is bought.</summary>
public sealed class EventTicket : Component
{
    private const int ButtonBadge = 1;
    private const int IconBadge = 2;

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    [Authored]
    private Component_UI_ShakeAnim shake { get; set; } = null!;

    [Authored]
    private UI_SpriteAnimController ring { get; set; } = null!;

    [Authored]
    private SceneObject light { get; set; } = null!;

    /// <param name="gemCost">0 for a pass that is sold in the store.</param>
    public void Show(PremiumCurrencyPackDefinition pack, int gemCost, bool isOwned, Action buy)
    {
        buyBtn.Button.SetClick(buy);
        shake.OnClick(buy);
        buyBtn.Button.SetColor(gemCost > 0 ? KitButtonColor.Gold : KitButtonColor.Blue);
        buyBtn.Button.SetInteractable(!isOwned);
        buyBtn.HidePoints();
        BlackFridayManager.Instance.CreateBFLogo(buyBtn.Object, false, ButtonBadge, Vector3.Zero);
        // Ownership is tested first, so a bought pass shows the tick even when it has a gem price.
        if (isOwned)
            buyBtn.Price.Show("icon_tick", LocalizedText.Get("Dialogs/Chest_Slot_Bought"));
        else if (gemCost > 0)
            buyBtn.Price.Show(CurrencyID.Premium, gemCost);
        else
            buyBtn.Show(pack);
        light.SetActive(!isOwned);
        ring.Object.SetActive(!isOwned);
        if (isOwned)
        {
            // The return keeps an owned ticket from starting the shake and the ring again.
            shake.DisableAnim();
            return;
        }
        shake.EnableAnim();
        ring.DoAnim_Shrink_Loop();
    }

    public void ShowSaleBadge(bool isShown)
    {
        var size = shake.Get<Widget>()!.Size;
        // The offset follows the picture's size: at 100 by 80 it is 30 - 50 = -20 across and 80 /
        // 4 = 20 up.
        BlackFridayManager.Instance.CreateBFLogo(shake.Object, isShown, IconBadge, new Vector3(30 - size.X / 2, size.Y / 4, 0));
    }

    public void StartAnimImmidieatly() => shake.StartAnimImmidieatly();

    public void StopRing() => ring.StopAllTween();
}
