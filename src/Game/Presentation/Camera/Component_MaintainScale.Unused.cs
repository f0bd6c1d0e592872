namespace Zuvivi.Presentation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_MaintainScale
{
    public void SetNewScale(float x, float y, float z) => m_originalScale = new Vector3(x, y, z);
}
