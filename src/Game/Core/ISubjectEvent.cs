namespace Cellora;

/// <summary>Marks an interface whose calls are events: who implements it can be registered at a <see cref="SubjectManager"/>.</summary>
public interface ISubjectEvent;
