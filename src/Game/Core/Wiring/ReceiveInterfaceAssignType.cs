namespace Cellora;

/// <summary>What a receiving property gets when not exactly one implementation is there.</summary>
enum ReceiveInterfaceAssignType
{
    /// <summary>Without one it keeps what it has.</summary>
    DefaultOrOne = 0,
    MustExist = 1,

    /// <summary>Of several the one with the highest <see cref="SendInterfaceAttribute.Order"/>.</summary>
    UseHighestOrder = 2,
}
