namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Increament_Data
{
    public void SetDecorateOn(bool value) => SendBoolValue("decorate", value);
}
