namespace Cellora.Engine;

/// <summary>Part of a text that stands on one line, without its line break or the white space where it was wrapped.</summary>
readonly record struct LineRange(int Start, int End);
