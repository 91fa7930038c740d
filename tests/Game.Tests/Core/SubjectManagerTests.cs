/*
 * Checks that SubjectManager lists a handler under each event interface it implements, and that
 * UnsubscribeSubjects removes it from all of them.
 */
namespace Cellora.Game.Tests;

public sealed class SubjectManagerTests
{
    readonly SubjectManager subjects = new();

    [Fact]
    public void A_handler_hears_of_all_its_events_once()
    {
        var handler = new Handler();
        subjects.SubscribeSubjects(handler);
        // Subscribing twice leaves one entry, so one unsubscribe is enough to empty the lists.
        subjects.SubscribeSubjects(handler);
        Assert.Same(handler, Assert.Single(subjects.GetSubject<IOpened>()));
        Assert.Same(handler, Assert.Single(subjects.GetSubject<IClosed>()));
        // The base interface only marks events and gets no list entry.
        Assert.Empty(subjects.GetSubject<ISubjectEvent>());

        subjects.UnsubscribeSubjects(handler);
        Assert.Empty(subjects.GetSubject<IOpened>());
        Assert.Empty(subjects.GetSubject<IClosed>());
    }

    [Fact]
    public void Or_of_one_kind_alone()
    {
        subjects.SubscribeSubjectSpecific<IOpened>(new Handler());
        // The handler also implements IClosed, but only the kind named in the call is subscribed.
        Assert.Single(subjects.GetSubject<IOpened>());
        Assert.Empty(subjects.GetSubject<IClosed>());
    }

    interface IOpened : ISubjectEvent;

    interface IClosed : ISubjectEvent;

    sealed class Handler : IOpened, IClosed;
}
