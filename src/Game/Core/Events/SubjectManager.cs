/*
 * Keeps, for each event interface, the set of handlers to call, so that whoever raises an event
 * finds them by its type. The general methods go through the interfaces a handler implements, the
 * specific ones take T alone, and both end in the same dictionary. A handler stays referenced here
 * until it is unsubscribed.
 */
namespace Cellora;

sealed class SubjectManager : ISubjectManager
{
    readonly Dictionary<Type, HashSet<ISubjectEvent>> subjects = [];

    public void SubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var type in EventsOf(eventHandler))
            Subscribe(type, eventHandler);
    }

    public void UnsubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var type in EventsOf(eventHandler))
            Unsubscribe(type, eventHandler);
    }

    public void SubscribeSubjectSpecific<T>(T eventHandler) where T : class, ISubjectEvent =>
        Subscribe(typeof(T), eventHandler);

    public void UnsubscribeSubjectSpecific<T>(T eventHandler) where T : class, ISubjectEvent =>
        Unsubscribe(typeof(T), eventHandler);

    /// <summary>
    /// Cast reads the live set lazily, so a new handler added during the caller's loop makes the
    /// enumeration throw.
    /// </summary>
    public IEnumerable<T> GetSubject<T>() where T : class, ISubjectEvent =>
        subjects.TryGetValue(typeof(T), out var handlers) ? handlers.Cast<T>() : [];

    void Subscribe(Type type, ISubjectEvent eventHandler)
    {
        // GetInterfaces also returns the bare marker, which is no event.
        if (type == typeof(ISubjectEvent))
            return;
        // Compared by reference: registering one handler twice counts once, while two handlers
        // that are Equal both stay.
        if (!subjects.TryGetValue(type, out var handlers))
            subjects[type] = handlers = new(ReferenceEqualityComparer.Instance);
        handlers.Add(eventHandler);
    }

    void Unsubscribe(Type type, ISubjectEvent eventHandler) => subjects.GetValueOrDefault(type)?.Remove(eventHandler);

    static IEnumerable<Type> EventsOf(ISubjectEvent eventHandler) =>
        eventHandler.GetType().GetInterfaces().Where(type => type.IsAssignableTo(typeof(ISubjectEvent)));
}
