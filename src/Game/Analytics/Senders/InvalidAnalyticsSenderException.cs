/*
 * An exception type of its own for analytics senders, adding no behaviour.
 */
namespace Cellora.Analytics;

sealed class InvalidAnalyticsSenderException(string? message = null, Exception? inner = null) : Exception(message, inner);
