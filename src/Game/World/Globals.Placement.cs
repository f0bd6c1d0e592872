namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    [Pending] public static SceneObject? CreateFromSceneObject(SceneObject? template, SceneObject? parent = null) => template?.Copy(parent);
    public static SceneObject? CreateFromTemplate(string templateName, SceneObject? parent = null) => CreateFromSceneObject(TemplateDB.GetTemplate(templateName), parent);
    [Pending] public static SceneObject? CreateFromTemplateAt(SceneObject? template, Vector3 position) => template?.Copy(position);
    [Pending] public static SceneObject? CreateFromTemplateAt(string templateName, Vector3 position) => null;
    [Pending] public static SceneObject? CreateFromTemplateAt(string templateName, Vector3 position, Quaternion rotation) => null;
    [Pending] public static SceneObject CreateNewRoot() => new("Root");
    [Pending] public static SceneObject? CreateParticlesOverUI(string particleTemplateName, Component widget, SceneObject? parent = null) => null;
    [Pending] public static SceneObject? CreateUIParticles(string particleTemplateName, Component widget) => null;
    [Pending] public static void MoveDropToFreeMetaCell(DrawnObject obj, ObjectPlacementMoveTypeID moveType, bool allowStickyCells = true) { }
    [Pending] public static void SwoopDropToFreeMetaCell(DrawnObject obj) { }
    [Pending] public static void JumpDropToFreeMetaCell(DrawnObject obj) { }
    [Pending] public static DrawnObject MoveDropToFreeMetaCell_OrShoveIntoOrb(DrawnObject obj, bool wasObjectCreatedThisFrame, ObjectPlacementMoveTypeID moveType) => obj;
    [Pending] public static DrawnObject SwoopDropToFreeMetaCell_OrShoveIntoOrb(DrawnObject obj, bool wasObjectCreatedThisFrame) => obj;
    [Pending] public static DrawnObject JumpDropToFreeMetaCell_OrShoveIntoOrb(DrawnObject obj, bool wasObjectCreatedThisFrame, SceneObject? particlesTemplate, bool parentParticles, bool shakeCamera) => obj;
    [Pending] public static void SwoopDropToMetaCell(DrawnObject obj, MetaCell target, Vector2 startingPosition) { }
    [Pending] public static void HandleCurrencyRemainderCreation(Vector3 startLocation, string remainderTemplateName, float remainder) { }
    [Pending] public static Vector3 WideLevelBoundsCheck(MatchObjectDefinition? definition, Vector3 vec) => vec;
    [Pending] public static Vector3 InfinityAndNaNCheck(Vector3 vec) => vec;
    [Pending] public static Vector2 InfinityAndNaNCheck(Vector2 vec) => vec;
    [Pending] public static LootTable? TryGetLoot(string? lootName) => null;
    [Pending] public static DrawnObject? GetObjectUnderScreenPoint(float screenX, float screenY) => null;
    [Pending] public static SceneObject? GetSceneObjectUnderScreenPoint(float screenX, float screenY) => null;
    [Pending] public static List<DrawnObject> GetObjectsUnderWorldPoint(float worldX, float worldY) => [];
}
