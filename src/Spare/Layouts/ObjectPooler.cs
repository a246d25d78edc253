namespace Spare;

/// <summary>Hands out objects of one kind, and takes each back when it is switched off.</summary>
public sealed class ObjectPooler : Component
{
    private readonly List<SceneObject> _objectsToPool = [];
    private Func<SceneObject, SceneObject> _build = null!;

    /// <param name="build">Makes one object below the given parent.</param>
    public static ObjectPooler Build(SceneObject parent, int startingPoolSize, Func<SceneObject, SceneObject> build) =>
        SceneObject.New<ObjectPooler>("Pool", parent, pool =>
        {
            pool.Rect?.Stretch();
            pool._build = build;
            for (var i = 0; i < startingPoolSize; i++)
                pool.Grow();
        });

    /// <summary>An object that is switched off; the caller places it and switches it on.</summary>
    public SceneObject PoolObject() => _objectsToPool.Find(static pooled => !pooled.ActiveSelf) ?? Grow();

    public Func<SceneObject, SceneObject> GetObjectToPoolPrefab() => _build;

    private SceneObject Grow()
    {
        _objectsToPool.Add(_build(Object).Hidden());
        return _objectsToPool[^1];
    }
}
