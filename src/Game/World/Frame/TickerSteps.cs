namespace Zuvivi.Worlds;

/// <summary>What <see cref="LifeCycleMgr"/> calls, and when. It knows none of those who are called.</summary>
internal sealed class TickerSteps
{
    /// <summary>Once, when all data is loaded.</summary>
    public Action[] AtStart { get; init; } = [];

    /// <summary>Hears how much of that is done, from 0 to 1.</summary>
    public Action<float> ShowProgressOfStart { get; init; } = static _ => { };

    public Action[] PerSecond { get; init; } = [];

    public Action[] PerThreeSeconds { get; init; } = [];

    public Action[] PerFiveSeconds { get; init; } = [];

    public Action[] PerFifteenSeconds { get; init; } = [];

    public Action[] PerMinute { get; init; } = [];

    /// <summary>On every new date, also an earlier one, and whenever the date is confirmed.</summary>
    public Action[] OnNewDay { get; init; } = [];

    public Action[] OnLevelLoaded { get; init; } = [];

    /// <summary>When a level's HUD is ready.</summary>
    public Action[] OnLevelReady { get; init; } = [];

    /// <summary>In each frame of a level.</summary>
    public Action[] InLevel { get; init; } = [];

    /// <summary>When the HUD was set anew for a level or home.</summary>
    public Action[] OnMainUiReset { get; init; } = [];

    /// <summary>When clouds have gone, with their group and their place.</summary>
    public Action<FogGroupID, Vector3> OnFogOpened { get; init; } = static (_, _) => { };

    /// <summary>When the land under an item has come to life.</summary>
    public Action<DrawnObject> OnItemUncovered { get; init; } = static _ => { };

    /// <summary>Three seconds after the player's score in an event has changed.</summary>
    public Action AfterRankChange { get; init; } = static () => { };
}
