namespace Cellora.Teams;

/// <summary>Follows a timer of the <see cref="LocalTimerManager"/>, in the ways that it implements.</summary>
interface ITimerListener;
