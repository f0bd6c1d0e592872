/*
 * Runs the buildings and point items of the leaf activity. CheckIfLeafBuild either makes an item
 * wait for activation or creates a point item, and RestoreLeafBuilding brings a saved building
 * back into its stage. SetUpLeafActivity records the sprites' alphas, which must happen before
 * LeafBuildChangeStateToNeedActivate halves them, because LeafBuildChangeStateToBuildCompleted
 * restores from that record. Once IsFinishAllFogMap is true, setup, check and restore do nothing.
 */
namespace Zuvivi.Items;

// The buildings and points of the leaf activity.
public partial class DrawnObject
{
    /// <summary>
    /// One alpha per sprite, in the order of GetAllBelow with inactive ones included; reading and
    /// writing must search the same way.
    /// </summary>
    private float[]? leafBuildOriginColorA;

    /// <summary>Buildings of the leaf activity wait to be built, and its other things give points.</summary>
    public static void CheckIfLeafBuild(DrawnObject item)
    {
        if (item.Definition is not { IsLeafActivityBuild: true } definition || LeafActivityManager.Instance.IsFinishAllFogMap())
            return;
        // Zero seconds still means a building. A negative value means points, and only for the
        // current activity type.
        if (definition.LeafActivityObjBuildSec >= 0)
        {
            item.Chain.End();
            // Attached at once, not in the delayed part, so that the highlight code already treats
            // the item as unfinished during the wait.
            var building = item.leafConstructible = item.Object.GetOrAdd<Component_LeafConstructible>();
            DelayInvoke.DelayDo(
                () =>
                {
                    // Item or component may have gone during the 0.1 seconds.
                    if (!item.Exists() || !building.Exists())
                        return;
                    item.MainInitialization();
                    item.LeafBuildChangeStateToNeedActivate();
                    building.WaitingForActivate();
                },
                0.1f
            );
        }
        else if (definition.leafActivityType == LeafActivityManager.Instance.CurActivityType)
        {
            CreateLeafPointObj(definition.LeafActivityBuildCreateObjName, item.Position3D, ScoreActivityType.MatchChain);
        }
    }

    public static DrawnObject? CreateLeafPointObj(string leafObjName, Vector3 leafBuildPos, ScoreActivityType type)
    {
        // No name or no item means no points either, since the score is raised only after
        // creation.
        if (leafObjName.Length == 0 || Create(leafObjName) is not { } item)
            return null;
        // Starts a little below the building and flies to a little above it: at Y = 2 it goes from
        // 1.8 to 2.3.
        item.SetRootPosition(leafBuildPos.X, leafBuildPos.Y - 0.2f, 0);
        item.Flight.To(new Vector2(leafBuildPos.X, leafBuildPos.Y + 0.3f));
        LeafActivityManager.Instance.ScoreUpdateOneDay(type, item.Definition?.LeafActivityObjPoint ?? 0);
        return item;
    }

    private void RestoreLeafBuilding(SaveData_DrawnObject record)
    {
        if (LeafActivityManager.Instance.IsFinishAllFogMap())
            return;
        // A record without building state means that nothing is left to build, so only the full
        // alpha is restored.
        if (record.leafConstructible is not { } state)
        {
            if (Definition is { IsLeafActivityBuild: true })
                LeafBuildChangeStateToBuildCompleted();
            return;
        }
        leafConstructible = Object.Add<Component_LeafConstructible>();
        leafConstructible.InitFromSaveData(this, state);
        LeafBuildChangeStateToNeedActivate();
        // Waiting for activation goes first. After that a start time of 0 means building hasn't
        // begun, and any other time resumes it.
        if (state.needActivate)
            leafConstructible.WaitingForActivate();
        else if (state.startConstructServerTime == 0)
            leafConstructible.InitBuildingState();
        else
            leafConstructible.StartBuilding();
    }

    /// <summary>A building that waits for activation is half transparent.</summary>
    public void LeafBuildChangeStateToNeedActivate()
    {
        // Halves the present alpha, not the recorded one, so a second call would turn 1 into 0.25.
        foreach (var sprite in Object.GetAllBelow<SpriteRenderer>(includeInactive: true))
            sprite.Color = sprite.Color.WithAlpha(sprite.Color.A / 2);
    }

    public void LeafBuildChangeStateToBuildCompleted()
    {
        if (leafBuildOriginColorA is not { } alphas)
            return;
        var sprites = Object.GetAllBelow<SpriteRenderer>(includeInactive: true);
        // The smaller count is the limit, in case sprites were added or removed since the
        // recording.
        for (int i = 0; i < Math.Min(sprites.Count, alphas.Length); i++)
            sprites[i].Color = sprites[i].Color.WithAlpha(alphas[i]);
    }

    private void SetUpLeafActivity(MatchObjectDefinition definition)
    {
        if (LeafActivityManager.Instance.IsFinishAllFogMap())
            return;
        if (definition.IsLeafActivityBuild)
        {
            var sprites = Object.GetAllBelow<SpriteRenderer>(includeInactive: true);
            // The array keeps the length of the first call, but its values are written anew each
            // time, so call this only while the sprites have their full alpha.
            leafBuildOriginColorA ??= new float[sprites.Count];
            for (int i = 0; i < Math.Min(sprites.Count, leafBuildOriginColorA.Length); i++)
                leafBuildOriginColorA[i] = sprites[i].Color.A;
        }
        if (definition.IsLeafActivityPoint)
        {
            DelayInvoke.DelayDo(
                () =>
                {
                    // A second later the item may be gone. Otherwise it keeps the X and Y it has
                    // by then, and only its depth is set to 0.
                    if (m_root.Exists())
                        SetRootPosition(X, Y, 0);
                },
                1
            );
        }
    }
}
