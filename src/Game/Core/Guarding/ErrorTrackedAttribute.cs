namespace Cellora;

/// <summary>Tells what an operation does that can go wrong, for whoever sorts its failures.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
sealed class ErrorTrackedAttribute(FlagType type = FlagType.None) : Attribute
{
    public FlagType Type => type;
}
