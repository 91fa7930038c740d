namespace Cellora;

/// <summary>Marks an interface whose calls are events, told to those whom a <see cref="SubjectManager"/> knows.</summary>
interface ISubjectEvent;
