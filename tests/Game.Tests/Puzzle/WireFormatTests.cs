/*
 * These tests pin the byte format that DataBuilder writes and reads, which follows the Protocol
 * Buffers wire format. One compares the output with a hand-computed hex string, one sends a
 * catalogue through Serialize and Deserialize, and two feed hand-made bytes to the reader.
 * Together they fix both directions, so a change of field numbers or defaults shows up here before
 * it makes stored catalogues unreadable.
 */
using CsCheck;

namespace Cellora.Game.Tests;

public class WireFormatTests
{
    [Fact]
    public void Fields_are_written_in_ascending_order_and_defaults_are_left_out()
    {
        // The empty display is written as 1200 because only null counts as absent for a text.
        // updateNumber isn't set here, yet its -1 is written, as ten bytes after the tag 48.
        var package = new Data.Package
        {
            key = "k", name = "é", display = "", isDaily = true,
            levels = [new() { num = 300, level = [[1, 2], []], index = [1, 0], key = "l" }],
        };

        // The tag 9203 is 0x12 + 3 * 128 = 402, so field 50 with a length, and 0x11 announces the
        // 17 bytes of the level. Its num 300 becomes AC02, as 0x2C + 2 * 128 = 300. The empty
        // second piece keeps its own 1200, since dropping it would shift the pieces after it.
        Assert.Equal(
            "0A02C3A9" + "1200" + "48FFFFFFFFFFFFFFFFFF01" + "5001"
            + "920311" + "08AC02" + "12020102" + "1200" + "32020100" + "A206016C"
            + "A206016B",
            Convert.ToHexString(DataBuilder.Serialize(package, zeros: false)));
    }

    [Fact]
    public void What_was_written_reads_back()
    {
        var level = new Data.Level { num = 7, width = 5, height = 4, level = [[0, 1], [2]], index = [1, 0], isRotate = true, rotateIndex = [0, 5] };
        var root = new Data.Root
        {
            options = { key = "options" },
            packages = [new() { key = "packages.A", name = "A", updateNumber = 0, levels = [level, new()] }, new() { name = "B" }],
            quests = [new() { num = 3, reward = "coin", rewardCount = 20 }],
            multipackages = [new() { name = "multiround1" }],
        };

        var bytes = DataBuilder.Serialize(root);
        var read = DataBuilder.Deserialize<Data.Root>(bytes);

        // Comparing bytes covers the fields that the asserts below don't name.
        Assert.Equal(bytes, DataBuilder.Serialize(read));
        Assert.Equal([0, 5], read.packages[0].levels[0].rotateIndex!);
        Assert.Null(read.packages[0].levels[0].hinder);
        Assert.Equal(0, read.packages[0].updateNumber);
        // Without zeros the 0 is left out, and the reader then falls back to -1. An updateNumber
        // of 0 therefore survives only when zeros are written.
        Assert.Equal(-1, DataBuilder.Deserialize<Data.Package>(DataBuilder.Serialize(read.packages[0], zeros: false)).updateNumber);
    }

    /// <summary>
    /// Repeated fields may be split by others, so both pieces must be gathered around num. The
    /// second row adds unknown fields with a length, four bytes, eight bytes and a varint, and each
    /// kind must be skipped by its own size.
    /// </summary>
    [Theory]
    [InlineData("120101" + "0805" + "120102", "two runs of pieces")]
    [InlineData("120101" + "120102" + "7200" + "6D0000000069000000000000000070FFFFFFFF0F" + "0805", "fields of a later version")]
    public void A_reader_accepts(string hex, string what)
    {
        var level = DataBuilder.Deserialize<Data.Level>(Convert.FromHexString(hex));
        Assert.True(level is { num: 5, level: [[1], [2]] }, what);
    }

    /// <summary>
    /// The long length in the third row is a complete varint of ten bytes, so it fails for want of
    /// data, while the longer one in the fourth row fails as a number. 0A00 gives num a length
    /// instead of a varint, 4002 gives a switch the value 2, and the last two rows carry field
    /// number 0.
    /// </summary>
    [Theory]
    [InlineData("08", "number without end")]
    [InlineData("1205", "ends too early")]
    [InlineData("12FFFFFFFFFFFFFFFFFF01", "ends too early")]
    [InlineData("08FFFFFFFFFFFFFFFFFFFFFF01", "number without end")]
    [InlineData("0A00", "wrong kind")]
    [InlineData("4002", "neither on nor off")]
    [InlineData("0500", "without number")]
    [InlineData("0000", "without number")]
    public void A_broken_catalogue_is_refused_as_a_whole(string hex, string reason) =>
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(
            () => DataBuilder.Deserialize<Data.Level>(Convert.FromHexString(hex))).Message, StringComparison.Ordinal);
}
