/*
 * Hands out copies from a queue and takes them back switched off, copying the template when none
 * is free. Request doesn't change the parent, so an object stays under the container until its
 * user moves it.
 */
namespace Zuvivi.Foundation;

/// <summary>Spare copies of one template, the longest waiting first.</summary>
public sealed class ObjectPool
{
    private readonly SceneObject template;
    private readonly Queue<SceneObject> objectsFree;

    public ObjectPool(SceneObject container, SceneObject template, int countInit)
    {
        this.container = container;
        this.template = template;
        objectsFree = new Queue<SceneObject>(countInit * 2);
        for (int i = 0; i < countInit; i++)
            Return(template.Copy());
    }

    public SceneObject container { get; }

    public SceneObject Request()
    {
        // The new copy passes through Return, so it gets its parent like the others.
        if (objectsFree.Count == 0)
            Return(template.Copy());
        var free = objectsFree.Dequeue();
        free.SetActive(true);
        return free;
    }

    public T? Request<T>()
        where T : class => Request().Get<T>();

    public void Return(SceneObject obj)
    {
        objectsFree.Enqueue(obj);
        obj.SetParent(container);
        obj.SetActive(false);
    }
}
