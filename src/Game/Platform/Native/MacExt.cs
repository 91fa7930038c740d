namespace Cellora;

/// <summary>For a Mac that is known by an id of its own, and asked for nothing else.</summary>
sealed class MacExt(string? deviceUniqueIdentifier) : NativeInterfaceBase
{
    public override string VendorIdentifier()
    {
        var id = Digest(deviceUniqueIdentifier, nameof(deviceUniqueIdentifier));
        Log.Info($"MacExt VendorIdentifier is {id}");
        return id;
    }
}
