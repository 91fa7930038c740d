/*
 * Derives an index from 0 to max - 1 from the first four bytes of the MD5 hash of Profile.VID,
 * which is cached until App.Resetting.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Cellora;

/// <summary>Spreads players more evenly than <see cref="RandomTool{TTool}.GetUniqueIndex"/>, and as lastingly.</summary>
public static class UserUniqueIndex
{
    static byte[]? hashedVid;

    static UserUniqueIndex() => App.Resetting += () => hashedVid = null;

    public static byte[] HashedVid => hashedVid ??= MD5.HashData(Encoding.ASCII.GetBytes(Profile.VID));

    /// <summary>
    /// The number is widened to long first, as Math.Abs throws for int.MinValue. A max of 0 throws.
    /// </summary>
    [Guarded(GuardFamily.Utility)]
    public static int GetUniqueIndex(int max) => (int)(Math.Abs((long)BinaryPrimitives.ReadInt32LittleEndian(HashedVid)) % max);
}
