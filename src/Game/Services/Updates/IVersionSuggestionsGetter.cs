/*
 * The source of recommended versions from which StoreUpdateChecker chooses one.
 */
namespace Cellora.Services;

interface IVersionSuggestionsGetter
{
    Task<IReadOnlyList<VersionSuggestion>> Get(CancellationToken token);
}
