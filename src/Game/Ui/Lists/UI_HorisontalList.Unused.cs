namespace Zuvivi.Ui;

/// <summary>A simple row with one element for each entry.</summary>
public sealed class UI_HorisontalList : Component
{
    private readonly List<SceneObject> _items = [];

    [Authored]
    public SceneObject? Template { get; set; }

    [Authored]
    public float Offset { get; set; } = 10;

    [Authored]
    public float Gap { get; set; } = 10;

    public void SetData(IReadOnlyList<object> value)
    {
        while (_items.Count > value.Count)
        {
            _items[^1].Destroy();
            _items.RemoveAt(_items.Count - 1);
        }
        for (int i = 0; i < value.Count; i++)
        {
            if (i == _items.Count && !CreateElement())
                return;
            foreach (var component in _items[i].Components.OfType<IListData>().ToArray())
                component.SetData(value[i]);
        }
    }

    /// <summary>False without a template.</summary>
    public bool CreateElement()
    {
        if (!Template.Exists())
            return false;
        _items.Add(Template.Copy(Object, copy =>
            {
                copy.SetLayerOfTree(Object.Layer);
                (copy.LocalScale, copy.LocalPosition) = (Vector3.One, new Vector3(Offset + Gap * _items.Count, 0, 0));
            }));
        return true;
    }
}
