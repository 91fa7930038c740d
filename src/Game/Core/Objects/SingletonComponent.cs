namespace Cellora;

/// <summary>A component of which one lives at a time, through all scenes.</summary>
abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    static T? instance;

    /// <summary>The living one. Where no scene has brought it along, it is made now.</summary>
    public static T Instance => IsAlive(instance) ? instance : instance = Scenes.Find<T>() ?? MakeTemporary();

    /// <summary>Brings it to life unless it lives, on an object of its own: whatever shares that would outlive its scene.</summary>
    public static void Ensure()
    {
        if (!IsAlive(instance))
            Scenes.Keep(new SceneObject(typeof(T).Name) { new T() });
    }

    /// <summary>False for one that came second and has given way.</summary>
    public bool IsValid() => Instance == this;

    protected override void OnCreated()
    {
        if (IsAlive(instance) && instance != this)
        {
            Log.Error("Destory for SingletonComponent");
            Destroy();
            return;
        }
        Scenes.Keep(Owner);
        instance = (T)this;
        Init();
    }

    /// <summary>Called once, for the component that stays.</summary>
    protected virtual void Init() { }

    static T MakeTemporary()
    {
        Log.Warning($"No instance of {typeof(T).FullName}, a temporary one is created.");
        var component = new T();
        Scenes.Keep(new SceneObject($"Temp Instance of {typeof(T).FullName}") { component });
        return component;
    }
}
