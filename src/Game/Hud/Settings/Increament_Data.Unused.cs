namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Increament_Data
{
    public void SetDecorateOn(bool value) => SendBoolValue("decorate", value);
}
