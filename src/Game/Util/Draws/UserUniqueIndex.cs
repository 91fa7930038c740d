/*
 * Turns the device's VID into an index through the first four bytes of its MD5 hash, which is kept
 * until App.Resetting clears it.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Cellora;

/// <summary>Spreads players more evenly than <see cref="RandomTool{TTool}.GetUniqueIndex"/>, and as lastingly.</summary>
static class UserUniqueIndex
{
    static byte[]? hashedVid;

    static UserUniqueIndex() => App.Resetting += () => hashedVid = null;

#pragma warning disable CA5351 // it spreads players and protects nothing
    public static byte[] HashedVid => hashedVid ??= MD5.HashData(Encoding.ASCII.GetBytes(IDeviceFacts.Link.Other?.VID ?? ""));
#pragma warning restore CA5351

    /// <summary>
    /// Widened to long first, because Math.Abs throws for the smallest int.
    /// </summary>
    [Guarded(GuardFamily.Utility)]
    public static int GetUniqueIndex(int max) => (int)(Math.Abs((long)BinaryPrimitives.ReadInt32LittleEndian(HashedVid)) % max);
}
