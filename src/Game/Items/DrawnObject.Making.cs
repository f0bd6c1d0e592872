/*
 * Makes an item from a template name and gives it the matching definition. Create is the working
 * path: it builds the scene object, finds the DrawnObject in it and sets its definition before
 * handing it out. The swooping variants return null, and the power and bonus methods change
 * nothing or return zero or false.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>Makes an item from its template; its creator puts it into its place.</summary>
    [Pending]
    public static DrawnObject? Create(string templateName, SceneObject? particlesTemplate = null, float particleZPush = -0.5f, bool usePool = true)
    {
        // One null covers both failures: no object came from the template, or it holds no
        // DrawnObject. Inactive objects are searched too, so a template that starts switched off
        // still works.
        if (Globals.CreateFromTemplate(templateName)?.GetBelow<DrawnObject>(includeInactive: true) is not { } item)
            return null;
        // Looks the definition up and passes the result, since the SetDefinition that takes a name
        // sets nothing.
        item.SetDefinition(MatchObjectDefinition.GetDefinition(templateName));
        return item;
    }

    [Pending] public static DrawnObject? CreateAtPointAndSwoopToFreeCell(string templateName, Vector3 point) => null;
    [Pending] public static DrawnObject? CreateAtPointAndSwoopToFreeCell(string templateName, Vector3 point, LootOrb? lootOrbToAddTo, SceneObject? particlesTemplate, bool shakeCamera, float particleZPush) => null;
    [Pending] public void TryTrackNewZuviviPower() { }
    [Pending] public bool ShouldCountZuviviPower() => false;
    [Pending] public static void AddZuviviPower(int amount) { }
    [Pending] public void ReduceZuviviPower() { }
    [Pending] public static int GetCampZuviviPower() => 0;
    [Pending] public static int TryGetCampZuviviPower_FromSavedHomeStats() => 0;
    [Pending] public static void CheatZuviviPowerTo(int power) { }
    [Pending] public void ThrowZuviviPowerFloatingText() { }
    [Pending] public void TryGiveCreationPoints() { }
    [Pending] public void DropBonusPoints() { }
    [Pending] public void TryCreateChainBonusEssence() { }
}
