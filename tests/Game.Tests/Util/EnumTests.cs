namespace Cellora.Game.Tests;

public sealed class EnumTests : GameTest
{
    [Fact]
    public void Equal_numbers_are_equal_values()
    {
        var made = (EnumAlt<Metal>)2;
        Assert.True(made == Metal.Gold && made == 2 && made != Metal.Iron && Metal.Gold.Equals((object)2));
        Assert.Equal(made.GetHashCode(), Metal.Gold.GetHashCode());
        Assert.Equal(("", "gold", 2), (made.ToString(), Metal.Gold.ToString(), (int)Metal.Gold));
        Assert.Equal([Metal.Iron, Metal.Gold], new[] { Metal.Gold, Metal.Iron }.Order());
        Assert.True(Metal.Gold != null);
    }

    [Fact]
    public void Other_things_are_no_values()
    {
        ExpectError("ArgumentException");
        Assert.False(Metal.Gold.Equals("gold"));
        Assert.Equal(R7NConstants.Fail, Metal.Gold.CompareTo("gold"));
        Assert.Equal(2, Warnings.Count());
    }

    [Theory]
    [InlineData(Level.Zero, Level.One, Level.Low)]
    [InlineData(Level.One, Level.Low, Level.Zero)]
    [InlineData(Level.Low, Level.Zero, Level.One)]
    [InlineData((Level)7, Level.Zero, Level.Zero)]
    public void Enumerations_go_round_in_a_circle(Level value, Level next, Level previous)
    {
        AllowErrors("IndexOutOfRangeException");
        Assert.Equal((next, previous), (value.NextOrFirst(), value.PrevOrLast()));
    }

    public enum Level { Low = -1, Zero = 0, One = 1 }

    sealed class Metal(int val, string name) : EnumAlt<Metal>(val, name)
    {
        public static readonly Metal Iron = new(1, "iron");
        public static readonly Metal Gold = new(2, "gold");
    }
}
