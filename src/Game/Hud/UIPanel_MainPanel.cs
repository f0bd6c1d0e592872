namespace Zuvivi.Hud;

/// <summary>What always shows in a level: bars, buttons and what flies to them.</summary>
[Pending]
public partial class UIPanel_MainPanel : PopupUIBase
{
    public Component_CurrencyBar? Bar_Coins { get; set; }
    public Component_CurrencyBar? Bar_Stone { get; set; }
    public Component_CurrencyBar? Bar_Premium { get; set; }
    public Component_UITransition? Obj_BuildButtonSpendBannerTransitioner { get; set; }
    public Component_UITransition? Obj_EggButtonSpendBannerTransitioner { get; set; }
    public SceneObject? Obj_ZuviviBookButton { get; set; }
    public SceneObject? zuviviBookFlyTran { get; set; }
    public SceneObject? zuviviTweenRoot { get; set; }

    /// <summary>The level's points.</summary>
    public Label? ScoreLabel_PointsAmount => null;

    /// <summary>Where flying points land.</summary>
    public Widget? ScorePointsFlyTarget => null;

    public static void OpenUberShop()
    {
    }

    /// <summary>The player drags the view, and it is locked: shows him the lock.</summary>
    [Pending] public void StartLockShake() { }
    [Pending] public void StopLockShake() { }

    [Pending] public static void ShowSpendBanner(CurrencyID currency) { }
}
