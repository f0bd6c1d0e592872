namespace Zuvivi.Items;

// New items that look for a free place near what the player sees.
public partial class DrawnObject
{
    private const string DefaultArrivalParticles = "ParticleRoot_EarthImpact";
    private const string UnknownItem = "NeedDownLoad_1";

    /// <param name="allowLootOrb">Without room the item comes in a loot orb; otherwise nothing is created.</param>
    public static DrawnObject? CreateInFreeCell(
        string templateName,
        SceneObject? particlesTemplate,
        bool shakeCameraVerticalImpact,
        bool allowLootOrb,
        bool specifySearchCenter = false,
        Vector2 searchCenterOverride = default,
        float particleZPush = -0.5f,
        bool forceLootOrb = false
    )
    {
        if (MatchObjectDefinition.GetDefinition(templateName) is not { } definition || Board.Instance is not { } board)
            return null;
        var center = specifySearchCenter ? searchCenterOverride : CameraManager.ScreenCenterWorldCoords;
        int width = definition.WidthInTiles;
        int height = definition.HeightInTiles;
        var block = board.GetMetaCell_CenteredOn(center.X, center.Y, width, height) is { } around
            ? board.GetEmptyMetaCellNear(
                around,
                true,
                -1,
                width,
                height,
                CellProximitySearchTypeID.PreferCloser,
                CellAdjacencySearchTypeID.AllowAll,
                allowDeadCells: false,
                allowStickyCells: true
            )
            : null;
        if (forceLootOrb || definition.RequiresCellPlacement && (block is null || board.BoardTooFullFor(definition)))
        {
            if (!allowLootOrb || LootOrb.Create(templateName) is not { } orb)
                return null;
            orb.SetRootPosition(center);
            ObjectAnim.PlayNewObjectAppear(orb);
            Globals.SwoopDropToFreeMetaCell(orb);
            return orb;
        }
        if (Create(templateName) is not { Definition: not null } item)
        {
            MyDebug.LogErrorSp("drawnObject is null or  its def is null. PrebabName：" + templateName);
            return null;
        }
        if (item.RequiresCellPlacement)
        {
            item.OccupyMetaCell(block!);
            item.SetRootPosition(block!.Center);
        }
        else
        {
            item.SetRootPosition(board.GetRandomLivingCell(true)?.Center ?? HomeSpring);
        }
        item.Arrive(particlesTemplate, particleZPush, shakeCameraVerticalImpact);
        return item;
    }

    /// <summary>Gives the player an item within the view. An unknown name comes as a placeholder parcel that keeps the name.</summary>
    public static DrawnObject? AddItemToFreeCell(
        string templateName,
        string? particleTemplateName,
        bool showTip,
        bool allowLootOrb = true,
        bool followTarget = true
    )
    {
        bool isKnown = MatchObjectDefinition.ContainsKey(templateName);
        if (!isKnown)
            QVAnalyticsHelper.TrackSimpleEvent("Error_CreateItem", "ByAdd", "Name:" + templateName);
        var particles = TemplateDB.GetTemplate(string.IsNullOrEmpty(particleTemplateName) ? DefaultArrivalParticles : particleTemplateName);
        var item = CreateInFreeCell(
            isKnown ? templateName : UnknownItem,
            particles,
            true,
            allowLootOrb,
            true,
            Globals.Vec2(GuiManager.GetScreenCenterInWorldSpace()),
            0.5f
        );
        if (item is null)
            return null;
        if (!isKnown && !item.IsLoot)
        {
            item.SetAsTemporary(templateName, GetTemporaryObjectDef(1, 1), null);
        }
        else if (!isKnown && GetTemporaryObjectDef(1, 1) is { } parcel && Create_SaveData(parcel) is { } record)
        {
            record.m_templateName = templateName;
            item.CustomLootBundle.Clear();
            item.CustomLootBundle.AddLoot(record);
        }
        if (showTip)
            FloatingText.CreateInfoText(
                LocalizedText.Gained(item.Definition?.Name),
                InfoTextColorID.Green,
                item,
                TextAppearLocationID.Right
            );
        if (followTarget)
        {
            CameraManager.Instance?.SetCameraCenterOffset(0, 0, 0, 0);
            CameraManager.Instance?.SetFollowTarget(item, glide: false);
        }
        return item;
    }

    /// <summary>Creates an item with its own loot, which flies to a free cell near a point.</summary>
    public static DrawnObject? CreateAndSwoopAndSetCustomLootBundle(
        string templateName,
        Vector3 creationPoint,
        string loot,
        SceneObject? particlesTemplate = null,
        bool shakeCameraVerticalImpact = false,
        float particleZPush = -0.5f
    )
    {
        if (Create(templateName) is not { } item)
            return null;
        item.CustomLootBundle.AddLoot(loot);
        item.FlyToFreeCellFrom(creationPoint, particlesTemplate, particleZPush, shakeCameraVerticalImpact);
        return item;
    }

    private void FlyToFreeCellFrom(Vector3 point, SceneObject? particles, float particleZPush, bool shakeCamera)
    {
        SetRootPosition(point);
        ObjectAnim.PlayNewObjectAppear(this);
        CreateMatchParticlesFor(this);
        Globals.SwoopDropToFreeMetaCell(this);
        AttachParticles(particles, particleZPush);
        if (shakeCamera)
            Tween.ShakeCamera_VerticalImpact();
    }

    private void Arrive(SceneObject? particles, float particleZPush, bool shakeCamera)
    {
        ObjectAnim.PlayNewObjectAppear(this);
        AttachParticles(particles, particleZPush);
        if (shakeCamera)
            Tween.ShakeCamera_VerticalImpact();
    }
}
