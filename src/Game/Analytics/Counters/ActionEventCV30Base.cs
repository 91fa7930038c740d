/*
 * Follows the related counter from Start on, and sets its own value to 1 once that counter reaches
 * the boundary, which sends the bare key. Further calls of SetValue(1) change nothing, because the
 * stored value is 1 already.
 */
namespace Cellora.Analytics;

/// <summary>Sent once at most: when another counter reaches a boundary within a day of the installation.</summary>
[Guarded(GuardFamily.Platform)]
abstract class ActionEventCV30Base(string key, string relatedEventKey) : ActionEventBase(key)
{
    ActionEventBase? relatedEvent;

    public string RelatedEventKey => relatedEventKey;

    public override ActionEventType Type => ActionEventType.INST;

    int BoundaryForSend
    {
        get
        {
            if (Config == null)
                R7NLogger.Log("ActionEventCV30Base::BoundaryForSend _ config is null");
            // A config wins even with a boundary of 0. The related event is set whenever this is
            // read, since only its own change event leads here.
            return Config?.cv30BoundaryValue ?? relatedEvent!.FirstPostfixValue;
        }
    }

    public override void Start()
    {
        if (!IsTimeout)
            SetRelatedEvent();
    }

    void SetRelatedEvent()
    {
        relatedEvent = ActionEventManager.GetActionEvent(RelatedEventKey);
        relatedEvent?.OnChangeValue += OnChangeRelatedEvent;
    }

    void OnChangeRelatedEvent(string changedKey, int value)
    {
        // Checked again, because the time limit can run out after Start.
        if (!IsTimeout && value >= BoundaryForSend)
            SetValue(1);
    }
}
