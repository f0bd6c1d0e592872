namespace Zuvivi.Worlds;

/// <summary>The silhouette of a key on its keyhole, with a marker above it.</summary>
public sealed class Component_KeyObject : Component
{
    private const float MarkerAbove = 0.4f;
    private const float MarkerInFront = 2;
    private const float GlowBehind = 0.02f;

    // The board's shader reads the channels as hue, saturation, value and alpha: paler and see-through, yet in its own colours,
    // since the tiers of a chain may differ in little else and grey means dead land.
    private static readonly Color ghost = new(1, 0.42f, 0.54f, 0.62f);

    public FogGroupID fogGroupId;
    public DrawnObject? drawnObject;

    private Component_KeyIndicator? keyIndicator;
    private DrawnObject? marker;

    public Component_KeyIndicator? KeyIndicator => keyIndicator.OrNone();

    /// <summary>Makes the item a ghost of itself. Touches pass through it.</summary>
    public void OnAwake()
    {
        drawnObject = drawnObject.OrNone() ?? Get<DrawnObject>();
        Fade(Object);
        foreach (var child in Object.Children)
            Fade(child);

        var rotation = Object.LocalRotation;
        Object.LocalRotation = Quaternion.Identity;
        string template = CloudDungeon.IsPinkCloudDungeonFogId(fogGroupId)
            ? TemplateDB.kTemplateName_CloudDungeon_Key_Pink
            : TemplateDB.kTemplateName_CloudDungeon_Key;
        marker = DrawnObject.Create(template);
        if (marker is not null)
        {
            var bounds = Globals.GetTotalBounds(Object);
            marker.SetRootPosition(bounds.Center.X, bounds.Max.Y + MarkerAbove, Position.Z - MarkerInFront);
            keyIndicator = marker.Object.GetBelow<Component_KeyIndicator>(includeInactive: true);
        }
        Object.LocalRotation = rotation;
        foreach (var collider in Object.GetAllBelow<Collider>(includeInactive: true))
            collider.Destroy();
        Globals.CreateFromTemplate("Keyhole_Glow", Object)!.LocalPosition = new Vector3(0, 0, GlowBehind);

        static void Fade(SceneObject part)
        {
            if (part.Get<SpriteRenderer>() is not { } sprite)
                return;
            sprite.Color = ghost;
            sprite.OrderInLayer++;
        }
    }

    public void MakeDead() => KeyIndicator?.MakeDead();

    public void MakeAlive() => KeyIndicator?.MakeAlive();

    public void ValidUnlockPending() => KeyIndicator?.ValidUnlockPending();

    public void ValidUnlockPending_Ended() => KeyIndicator?.ValidUnlockPending_Ended();

    /// <summary>The gems have been paid: the cloud opens. What could not be opened is given back.</summary>
    public void PayUnlockKeyObject(int gemsPaid)
    {
        if (CloudDungeon.UnlockCloudDungeon(fogGroupId))
        {
            QVAnalyticsHelper.game_analysis_action("event_unlockcloud");
            return;
        }
        MyDebug.LogErrorSp("PayUnlockKeyObject error!");
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, gemsPaid, "openMysteriousCloud_back");
    }

    protected override void OnDestroyed() => marker.OrNone()?.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
}
