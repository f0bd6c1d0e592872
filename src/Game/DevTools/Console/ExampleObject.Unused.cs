namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class ExampleObject
{
    public void ToggleRotation() => rotating = !rotating;

    public void SetRotatingSpeed(float speed) => (rotateSpeed, rotating) = (speed, true);

    public void SetMaterial(string name)
    {
        if (materials.Find(material => material.Name == name) is not { } found)
        {
            Session.Log.Info(
                $"Could not find a material named {name} in the materials list of the Example Object {Object.Name}. "
                    + $"Valid names: {string.Join(", ", materials.Select(material => material.Name))}"
            );
            return;
        }
        currentMaterial = found;
        Get<Renderer>()?.SharedMaterial = found;
    }

    public string? GetCurrentMaterial() => currentMaterial?.Name;
}
