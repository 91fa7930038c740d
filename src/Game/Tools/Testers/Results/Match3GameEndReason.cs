namespace Cellora.Tools;

/// <summary>How an attempt ended. The names are what sheets and logs show.</summary>
enum Match3GameEndReason { WIN, MOVE, TIME_BOMB, CANCEL, SHUFFLE_FAILED, INVALID_SOLVER }
