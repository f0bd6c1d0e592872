namespace Zuvivi.Collections;

// Reward icons that fly from an unlocked card to their bar. They are only for show: the reward is saved before they start.
public abstract partial class DiscoveryBook
{
    protected const float FlightSeconds = 1;

    [Names(ContentKind.Template)]
    private const string FlyingIcon = "UI_Icon_Coin";

    private readonly List<Motion> flights = [];

    /// <summary>Holds the flying icons, above the clipped lists.</summary>
    [Authored]
    private SceneObject rewardFlyObj { get; set; } = null!;

    /// <summary>Sends an icon from a card to a place, where it shrinks away.</summary>
    /// <param name="arrived">Called on arrival, or when the flight is ended early.</param>
    /// <param name="spin">Degrees that it turns until it is gone.</param>
    protected void Fly([Names(ContentKind.Picture)] string sprite, SceneObject from, SceneObject to, Action? arrived = null, float spin = 0)
    {
        const float shrinkSeconds = 0.5f;
        const float whole = FlightSeconds + shrinkSeconds;
        var icon = UIPoolManager.Instance!.CreateOne(FlyingIcon, rewardFlyObj, Vector3.Zero, Quaternion.Identity, Vector3.One)!;
        icon.Get<SpriteWidget>()!.SpriteName = sprite;
        Vector3 start = icon.Position = from.Position;
        Vector3 end = to.Position;
        flights.RemoveAll(static flight => flight.IsDone);
        flights.Add(
            Motion
                .Value(0, whole, whole, time =>
                {
                    if (!icon.Exists())
                        return;
                    icon.Position = Vector3.Lerp(start, end, Math.Min(time / FlightSeconds, 1));
                    icon.LocalScale = new Vector3(Math.Min((whole - time) / shrinkSeconds, 1));
                    icon.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(spin * time / whole));
                })
                .SetEase(EaseKind.Linear)
                .OnComplete(() => icon.OrNone()?.Destroy())
        );
        if (arrived is not null)
            flights.Add(Motion.Value(0, 1, FlightSeconds, static _ => { }).OnComplete(arrived));
    }

    /// <summary>Completes all running flights at once.</summary>
    protected void EndFlights()
    {
        foreach (var flight in flights.Where(static flight => flight.IsPlaying).ToArray())
            flight.Kill(complete: true);
        flights.Clear();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndFlights();
    }
}
