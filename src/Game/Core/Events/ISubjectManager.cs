namespace Cellora;

/// <summary>Who wants to hear of which kind of event.</summary>
interface ISubjectManager
{
    /// <summary>Registers the handler for every event interface that it implements.</summary>
    void SubscribeSubjects(ISubjectEvent eventHandler);

    void UnsubscribeSubjects(ISubjectEvent eventHandler);

    void SubscribeSubjectSpecific<T>(T eventHandler) where T : class, ISubjectEvent;

    void UnsubscribeSubjectSpecific<T>(T eventHandler) where T : class, ISubjectEvent;

    /// <summary>Those to call. Nobody may come or go while they are being called.</summary>
    IEnumerable<T> GetSubject<T>() where T : class, ISubjectEvent;
}
