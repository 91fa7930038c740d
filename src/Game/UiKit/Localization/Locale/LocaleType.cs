namespace Cellora;

/// <summary>The names stand at the start of the rows in the tables. The last one means "not chosen yet".</summary>
enum LocaleType { EN, SE, DK, NO, DE, MAX_LOCALE }
