namespace Cellora.Services;

enum GameStatsRecordResult
{
    RecordedToSdk,

    /// <summary>It came from another thread; how it ends on the main one is not told.</summary>
    QueuedToMainThread,
    QueuedUntilAuthenticated,
    InvalidEvent,

    /// <summary>This store keeps no statistics, which is no failure.</summary>
    UnsupportedPlatform,
    QueueFull,
    FailedToRecord,
}
