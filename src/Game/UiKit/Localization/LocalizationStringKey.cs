/*
 * Joins language and key into one dictionary key, compared by value.
 */
namespace Cellora;

readonly record struct LocalizationStringKey(Language Language, string Key)
{
    public override string ToString() => $"[{Language}, {Key}]";
}
