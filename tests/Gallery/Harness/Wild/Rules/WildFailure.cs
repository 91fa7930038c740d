namespace Cellora.Gallery;

/// <summary>The wild player has found something that must not be.</summary>
sealed class WildFailure(FormattableString what, Exception? cause = null) : Exception(FormattableString.Invariant(what), cause);
