namespace Cellora.Engine;

// Listening that ends by itself, so that no event keeps a closed screen alive or calls into it.
partial class Component
{
    /// <summary>
    /// Listens from now until this component is destroyed: <c>Subscribe(() => bank.Paid += Show, () => bank.Paid -= Show)</c>.
    /// </summary>
    public void Subscribe(Action begin, Action end) => Begin(begin, end, ref State.WhenDestroyed);

    public void Subscribe<T>(OrderedEvent<T> source, Action<T> listener, int order = 0) =>
        Subscribe(() => source.Add(listener, order), () => source.Remove(listener));

    /// <summary>Listens from now until this component is next disabled; its place is <see cref="OnEnabled"/>.</summary>
    public void SubscribeUntilDisabled(Action begin, Action end) => Begin(begin, end, ref State.WhenDisabled);

    public void SubscribeUntilDisabled<T>(OrderedEvent<T> source, Action<T> listener, int order = 0) =>
        SubscribeUntilDisabled(() => source.Add(listener, order), () => source.Remove(listener));

    void Begin(Action begin, Action end, ref Action? endings)
    {
        if (IsDestroyed)
            return; // after an await, for example: nobody would end it
        begin();
        endings += end;
    }
}
