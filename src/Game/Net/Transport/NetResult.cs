namespace Cellora.Net;

enum NetResult
{
    InProgress,
    Success,

    /// <summary>No whole answer came: no address, no connection, a time-out, or the request was aborted.</summary>
    ConnectionError,

    /// <summary>The answer's status is not one of success. Its body can be read all the same.</summary>
    ProtocolError,

    /// <summary>An answer came that we can't take.</summary>
    DataProcessingError,
}
