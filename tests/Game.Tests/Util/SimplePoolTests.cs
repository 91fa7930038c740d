namespace Cellora.Game.Tests;

public sealed class SimplePoolTests : GameTest
{
    readonly SimplePool<Item> pool = new();

    [Fact]
    public void An_object_is_used_again()
    {
        var item = pool.Get()!;
        Assert.Equal((1, 0), (item.prepared, item.abandoned));
        pool.Abandon(item);
        Assert.Same(item, pool.Get());
        Assert.Equal((2, 1), (item.prepared, item.abandoned));
    }

    [Fact]
    public void Giving_it_back_twice_does_not_give_it_to_two()
    {
        var item = pool.Get()!;
        pool.Abandon(item);
        pool.Abandon(item);
        Assert.Equal((1, 1), (pool.Count, item.abandoned));
    }

    [Fact]
    public void A_store_can_be_filled_beforehand()
    {
        var filled = new SimplePool<Item>(3);
        filled.Reserve(2);
        Assert.Equal(3, filled.Count);
        filled.WarmUp(2);
        Assert.Equal(5, filled.Count);
        ((IPool)filled).Abandon("something else");
        Assert.Equal(5, filled.Count);
        filled.Clear();
        Assert.Equal(0, filled.Count);
    }

    sealed class Item : IPoolable
    {
        public int prepared;
        public int abandoned;

        public void OnPrepared() => prepared++;

        public void OnAbandoned() => abandoned++;
    }
}
