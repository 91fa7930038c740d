/*
 * Tells a Touch's stage, from its beginning to its end.
 */
namespace Cellora.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }
