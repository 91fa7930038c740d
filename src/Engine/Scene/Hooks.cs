namespace Cellora.Engine;

/// <summary>Calls the hooks of components, each at its time and each on its own: one that throws is logged and stops no other.</summary>
static class Hooks
{
    static readonly HookList frame = new(static component => component.OnFrame());
    static readonly HookList late = new(static component => component.OnLate());
    static readonly List<Component> starting = [];

    /// <summary>Created, once ever, for all components of an object that has just become active.</summary>
    public static void Create(SceneObject owner)
    {
        foreach (var component in owner.Components.ToArray())
            Create(component);
    }

    /// <summary>Enabled or disabled, so that the components agree with their object; also ends routines that lost their object.</summary>
    public static void Settle(SceneObject owner)
    {
        foreach (var component in owner.Components.ToArray())
        {
            Settle(component);
            if (!owner.ActiveInTree)
                Routines.StopAll(component);
        }
    }

    public static void Settle(Component component)
    {
        Create(component);
        var state = component.State;
        var wanted = component.IsActive && !component.IsDestroyed;
        if (wanted == state.Enabled || !state.Created)
            return;

        state.Enabled = wanted;
        var kinds = HookKinds.Of(component);
        if (wanted)
        {
            if (!state.Started)
                starting.Add(component);
            if (kinds.Frame)
                frame.Add(component);
            if (kinds.Late)
                late.Add(component);
            Call(component, static component => component.OnEnabled());
        }
        else
        {
            frame.Remove(component);
            late.Remove(component);
            End(component, ref state.WhenDisabled);
            Call(component, static component => component.OnDisabled());
        }
    }

    public static void Destroy(Component component)
    {
        Settle(component);
        Routines.StopAll(component);
        End(component, ref component.State.WhenDisabled);
        End(component, ref component.State.WhenDestroyed);
        if (!component.State.Created)
            return;
        component.State.Created = false; // one of these hooks may destroy it once more
        Call(component, static component => component.OnDestroyed());
    }

    public static void RunStarted()
    {
        for (var i = 0; i < starting.Count; i++) // a start hook may activate more, which start in the same frame
        {
            var component = starting[i];
            if (!component.State.Enabled || component.State.Started || component.IsDestroyed)
                continue;
            component.State.Started = true;
            Call(component, static component => component.OnStarted());
        }
        starting.Clear();
    }

    public static void RunFrame() => frame.Run();

    public static void RunLate() => late.Run();

    public static void RunPaused(bool paused)
    {
        foreach (var component in Scenes.FindAll<Component>())
            if (!component.IsDestroyed) // by one before it
                Call(component, component => component.OnPaused(paused));
    }

    public static void Reset()
    {
        frame.Clear();
        late.Clear();
        starting.Clear();
    }

    public static void Call(Component component, Action<Component> hook)
    {
        try { hook(component); }
        catch (Exception exception) { Log.Error(component.ToString(), exception); }
    }

    static void End(Component component, ref Action? subscriptions)
    {
        var endings = subscriptions;
        subscriptions = null;
        foreach (var end in Delegate.EnumerateInvocationList(endings))
            Call(component, _ => end());
    }

    static void Create(Component component)
    {
        if (component.State.Created || component.IsDestroyed || !component.Owner.ActiveInTree)
            return;
        component.State.Created = true;
        Call(component, static component => component.OnCreated());
    }
}
