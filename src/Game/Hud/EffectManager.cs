namespace Zuvivi.Hud;

/// <summary>Icons that fly to the currency bars.</summary>
public static partial class EffectManager
{
    [Pending] public static void SceneChangeCleanup() { }

    [Pending] public static void CreateMainFaceFlyingEffect(CurrencyID currency) { }
}
