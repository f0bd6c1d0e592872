namespace Zuvivi.Collections;

/// <summary>The HUD button of the collection book. Its red dot tells that something waits there.</summary>
public sealed partial class HUD_Button_Discovery : UIBase
{
    public static HUD_Button_Discovery? Instance =>
        Game.CurrentLevel is not null && Game.InLevelOrHome ? DiscoveryBook.Hud?.DiscoveryHudButton.OrNone() : null;

    public static SceneObject? DiscoveryButtonObj => Instance?.Object;

    public bool IsShowing => Object.ActiveInHierarchy;

    private static bool HasSomethingWaiting =>
        Game.InAnEventArea
            ? DiscoveryManager.chainDiscoveryState.Values.Any(static states =>
                states.ContainsValue(DiscoveryItemStateID.JustDiscoveredAndUnlockable)
            )
            : Game.InAHomeArea && (DiscoveryChain.DiscoveryChains.Values.Any(HasUnclaimedItem) || NDTaskMgr.CanShowPip(NDTaskMgr.AnyKind));

    /// <summary>There is a book here; at home, once area D has opened.</summary>
    public static bool WantsToShow() =>
        GuidePlayManager.IsNoPlay
        && !UI_TutorManager.Instance.IsTutoring()
        && (Game.InAnEventArea || Game.InAHomeArea && Board.Instance?.m_fogMap?.IsUnLockedFogArea(FogGroupID.D) == true);

    [Authored]
    public void Pressed() => DiscoveryManager.OpenDiscoveryMenu(null);

    public void ShowOrHideBtn()
    {
        HudButtons.Find("Btn_Discovery").Refresh();
        DiscoveryBook.Hud?.RefreshDiscoveryRed();
    }

    public void RefreshDiscoveryPipCount() => ShowOrHideBtn();

    public void RefreshRed(SceneObject? pip) => pip.TrySetActive(HasSomethingWaiting);

    protected override void OnCreated() => InitPanel();

    private static bool HasUnclaimedItem(DiscoveryChain chain) =>
        chain
            .Chain.OfType<MatchObjectDefinition>()
            .TakeWhile(static member => member.IsGardenChain)
            .Any(static member => member is { m_discoveryState: DiscoveryItemStateID.JustDiscoveredAndUnlockable, type_Chain.Length: > 0 });
}
