using System.Globalization;

namespace Zuvivi.Hud;

// Coins, bricks, gems, energy and points: the player has them at once, and they fly to their bar.
public sealed partial class Component_OnTapBehavior
{
    private int OwnersWorth => (int)m_owner.Strength;

    public bool CustomCall_EmblemTapped()
    {
        if (!TryTakeCoin())
            return false;
        m_owner.Get<Component_MagicEmblem>()?.Event_EmblemHitUI();
        ShowGain($"+${OwnersWorth}", CurrencyID.Emblems);
        return true;
    }

    public bool CustomCall_StoneTapped()
    {
        var panel = CommonUISystem.Instance?.mainPanel;
        if (Currencies.IsFull(CurrencyID.Stone))
        {
            if (panel?.Obj_EggButtonSpendBannerTransitioner is { IsShowing: true })
                return false;
            FloatingText.CreateInfoText(LocalizedText.Storage_StoneFull, InfoTextColorID.Red, m_owner);
            panel?.Obj_BuildButtonSpendBannerTransitioner.OrNone()?.Show();
            TomeTip.ShowGameTip(GameTipTypeID.Tip_StoneFull);
            return false;
        }
        if (!TryTake(panel?.Bar_Stone.OrNone()?.m_iconSprite))
            return false;
        m_owner.Get<Component_Stone>()?.Event_StoneHitUI();
        ShowGain($"+{OwnersWorth}", CurrencyID.Stone);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_StoneCollected, m_owner.Definition);
        return true;
    }

    public bool CustomCall_PremiumTapped()
    {
        if (!TryTake(CommonUISystem.Instance?.mainPanel?.Bar_Premium.OrNone()?.m_iconSprite))
            return false;
        m_owner.Get<Component_PremiumCurrency>()?.Event_PremiumCurrencyHitUI();
        ShowGain(LocalizedText.Gained($"{OwnersWorth}"), CurrencyID.Premium);
        return true;
    }

    /// <summary>A cup is drunk once. At full energy it waits for later.</summary>
    public bool CustomCall_EnergyTapped()
    {
        if (Currencies.IsFull(CurrencyID.Energy))
        {
            FloatingText.CreateInfoText(LocalizedText.Get("Script/Notifications_Energy_Full"), InfoTextColorID.Red, m_owner);
            return false;
        }
        if (!TryTake(null))
            return false;
        m_owner.Get<Component_Energy>()?.Event_EnergyHitUI();
        ShowGain("+" + m_owner.Strength.ToString(CultureInfo.InvariantCulture), CurrencyID.Energy);
        return true;
    }

    public bool CustomCall_PointsTapped()
    {
        if (!TryTake(CommonUISystem.Instance?.mainPanel?.ScorePointsFlyTarget))
            return false;
        m_owner.Get<Component_PointsObject>()?.Event_PointsHitUI();
        FloatingText.CreateBonusPointsText(
            "+" + m_owner.Strength.ToString(CultureInfo.InvariantCulture),
            OwnersWorth,
            FloatingTextManager.PointsAmountTemplates.FirstOrDefault(),
            m_owner.Position3D
        );
        return true;
    }

    // What events pay in their own coin is worth one plain coin at home.
    private bool AwardSingleCoin()
    {
        if (!TryTakeCoin())
            return false;
        Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, 1, "AwardSingleCoin");
        ShowGain("+$1", CurrencyID.Emblems);
        return true;
    }

    private bool TryTakeCoin()
    {
        if (!Currencies.IsFull(CurrencyID.Emblems))
            return TryTake(CommonUISystem.Instance?.mainPanel?.Bar_Coins.OrNone()?.m_iconSprite);
        TellCoinsAreFull();
        return false;
    }

    private void TellCoinsAreFull()
    {
        FloatingText.CreateInfoText(LocalizedText.Storage_CoinsFull, InfoTextColorID.Red, m_owner);
        if (
            Game.InAHomeArea
            && CommonUISystem.Instance?.mainPanel is { Obj_BuildButtonSpendBannerTransitioner: null or { IsShowing: false } } panel
        )
            panel.Obj_EggButtonSpendBannerTransitioner.OrNone()?.Show();
        TomeTip.ShowGameTip(GameTipTypeID.Tip_CoinsFull);
    }

    /// <summary>
    /// Takes the item off the land, towards its bar if there is one. Only what was taken may be paid: the item can be part of a merge.
    /// </summary>
    private bool TryTake(Component? bar)
    {
        m_owner.Deselect();
        if (m_owner.IsTaken || m_owner.IsFlyingToUI)
            return false;
        if (bar.Exists())
        {
            m_owner.Flight.ToCounter(bar.Object, null);
            bar.Object.GetAbove<Component_CurrencyBar>()?.Expect(m_owner);
        }
        else
        {
            m_owner.TrySetToSetToDying(DeathReasonID.ReachedTarget);
        }
        Flasher.FlashWhite(m_owner);
        Game.CurrentLevel?.SaveSoon();
        return true;
    }

    private void ShowGain(string text, CurrencyID currency) =>
        FloatingText.CreateCurrencyFloatingText(text, currency, m_owner.Position3D, m_owner.Definition?.ItemLevel ?? 1);
}
