using System.Globalization;

namespace Zuvivi.Creatures;

// Coins, bricks, gems, energy and points: the player has them at once, and they fly to their bar.
public sealed partial class Component_OnTapBehavior
{
    private int OwnersWorth => (int)m_owner.Strength;

    public void CustomCall_EmblemTapped()
    {
        if (Currencies.IsFull(CurrencyID.Emblems))
        {
            TellCoinsAreFull();
            return;
        }
        m_owner.Get<Component_MagicEmblem>()?.Event_EmblemHitUI();
        FlyTo(CommonUISystem.Instance?.mainPanel?.Bar_Coins);
        ShowGain($"+${OwnersWorth}", CurrencyID.Emblems);
    }

    public void CustomCall_StoneTapped()
    {
        var panel = CommonUISystem.Instance?.mainPanel;
        if (Currencies.IsFull(CurrencyID.Stone))
        {
            if (panel?.Obj_EggButtonSpendBannerTransitioner is { IsShowing: true })
                return;
            FloatingText.CreateInfoText(LocalizedText.Storage_StoneFull, InfoTextColorID.Red, m_owner);
            panel?.Obj_BuildButtonSpendBannerTransitioner.OrNone()?.Show();
            TomeTip.ShowGameTip(GameTipTypeID.Tip_StoneFull);
            return;
        }
        m_owner.Get<Component_Stone>()?.Event_StoneHitUI();
        FlyTo(panel?.Bar_Stone);
        ShowGain($"+{OwnersWorth}", CurrencyID.Stone);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_StoneCollected, m_owner.Definition);
    }

    public void CustomCall_PremiumTapped()
    {
        m_owner.Get<Component_PremiumCurrency>()?.Event_PremiumCurrencyHitUI();
        FlyTo(CommonUISystem.Instance?.mainPanel?.Bar_Premium);
        ShowGain($"+{OwnersWorth}!", CurrencyID.Premium);
    }

    public void CustomCall_EnergyTapped()
    {
        m_owner.Get<Component_Energy>()?.Event_EnergyHitUI();
        m_owner.Deselect();
        Flasher.FlashWhite(m_owner);
        ShowGain("+" + m_owner.Strength.ToString(CultureInfo.InvariantCulture), CurrencyID.Energy);
    }

    public void CustomCall_PointsTapped()
    {
        m_owner.Get<Component_PointsObject>()?.Event_PointsHitUI();
        m_owner.Deselect();
        if (CommonUISystem.Instance?.mainPanel?.ScorePointsFlyTarget.OrNone() is { } target)
            m_owner.TryFlyToUIAtScreenLocation(target.Object, null);
        else
            m_owner.TrySetToSetToDying(DeathReasonID.ReachedTarget);
        Flasher.FlashWhite(m_owner);
        FloatingText.CreateBonusPointsText("+" + m_owner.Strength.ToString(CultureInfo.InvariantCulture), OwnersWorth,
            FloatingTextManager.PointsAmountTemplates.FirstOrDefault(), m_owner.Position3D, m_owner.Definition?.ItemLevel ?? 1);
    }

    // What events pay in their own coin is worth one plain coin at home.
    private void AwardSingleCoin()
    {
        if (Currencies.IsFull(CurrencyID.Emblems))
        {
            TellCoinsAreFull();
            return;
        }
        Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 1, "AwardSingleCoin");
        FlyTo(CommonUISystem.Instance?.mainPanel?.Bar_Coins);
        ShowGain("+$1", CurrencyID.Emblems);
    }

    private void TellCoinsAreFull()
    {
        FloatingText.CreateInfoText(LocalizedText.Storage_CoinsFull, InfoTextColorID.Red, m_owner);
        if (Game.InAHomeArea && CommonUISystem.Instance?.mainPanel is { Obj_BuildButtonSpendBannerTransitioner: null or { IsShowing: false } } panel)
            panel.Obj_EggButtonSpendBannerTransitioner.OrNone()?.Show();
        TomeTip.ShowGameTip(GameTipTypeID.Tip_CoinsFull);
    }

    private void FlyTo(Component_CurrencyBar? bar)
    {
        m_owner.Deselect();
        if (bar.OrNone()?.m_iconSprite.OrNone() is { } icon)
        {
            m_owner.TryFlyToUIAtScreenLocation(icon.Object, null);
            bar!.Expect(m_owner);
        }
        else
        {
            m_owner.TrySetToSetToDying(DeathReasonID.ReachedTarget);
        }
        Flasher.FlashWhite(m_owner);
    }

    private void ShowGain(string text, CurrencyID currency) =>
        FloatingText.CreateCurrencyFloatingText(text, currency, m_owner.Position3D, m_owner.Definition?.ItemLevel ?? 1);
}
