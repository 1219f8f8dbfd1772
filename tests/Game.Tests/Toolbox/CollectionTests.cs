using Kestrelkit.Essentials;
using System.Threading;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class CollectionTests : GameTest
{
    [Fact]
    public void A_known_key_keeps_its_turn_or_goes_to_the_end_of_the_queue()
    {
        var queue = new UQueue<string, int>();
        foreach (var (key, item) in new[] { ("a", 1), ("b", 2), ("c", 3), ("d", 4) })
            queue.Enqueue(key, item);
        queue.Enqueue("a", 10);
        queue.Enqueue("b", 20, replace: true);
        queue.Remove("c");
        queue.Remove("nobody");
        Assert.Equal([20, 4, 10, 0], [queue.Dequeue(), queue.Dequeue(), queue.Dequeue(), queue.Dequeue()]);
    }

    [Fact]
    public void A_full_ring_overwrites_the_other_end_and_survives_storing()
    {
        var ring = new CircularBuffer<int>(3);
        for (var i = 1; i <= 4; i++)
            ring.PushBack(i);
        Assert.Equal([2, 3, 4], ring.ToArray());
        ring.PushFront(1);
        Assert.Equal((1, 3), (ring.Front(), ring.Back()));

        ring = RecordSerializer.Read<CircularBuffer<int>>(RecordSerializer.Write(ring))!;
        ring.PopFront();
        ring.PushBack(9);
        Assert.Equal([2, 3, 9], ring.ToArray());
        ring.PopBack();
        ring.PopBack();
        ring.PopFront();
        Assert.Throws<InvalidOperationException>(ring.PopFront);
        Assert.Throws<IndexOutOfRangeException>(() => ring[0]);
        Assert.Throws<ArgumentException>(() => new CircularBuffer<int>(1, [1, 2]));
    }

    [Fact]
    public void A_table_survives_storing()
    {
        var table = new Serializable2DArray<int>(new[,] { { 1, 2, 3 }, { 4, 5, 6 } });
        table = RecordSerializer.Read<Serializable2DArray<int>>(RecordSerializer.Write(table))!;
        Assert.Equal(6, table[1, 2]);
        Assert.Equal(new[,] { { 1, 2, 3 }, { 4, 5, 6 } }, table.To2DArray());
    }

    [Fact]
    public void Members_are_listed_by_number_and_named_after_their_field()
    {
        Assert.Equal(["Rare", "Common"], new List<Weed>(Weed.GetValues<Weed>()).ConvertAll(weed => weed.Name));
        Assert.Equal("dandelion", Weed.FromValue<Weed>(3).Latin);
        Assert.Equal("No Weed with value 5.", Assert.Throws<KeyNotFoundException>(() => Weed.FromValue<Weed>(5)).Message);
        Assert.True(Weed.Common == new Weed(3, "copy"));
        Assert.Equal("8", new Weed(8, "").Name);
    }

    [Fact]
    public void A_routine_ends_with_the_first_result_or_with_its_failure()
    {
        var owner = new Node("Owner").Add<Idler>();
        var task = owner.StartFrameTask<string>(Steps(fails: false));
        var failing = owner.StartFrameTask<string>(Steps(fails: true));
        Assert.Null(task.Value);
        App.Step();
        Assert.Equal("done", task.Value);
        Assert.False(task.frameTask!.IsRunning);
        Assert.Throws<InvalidOperationException>(() => failing.Value);

        static IEnumerator<object?> Steps(bool fails)
        {
            yield return null;
            yield return fails ? throw new InvalidOperationException() : "done";
            throw new InvalidOperationException("never reached");
        }
    }

    [Fact]
    public void Regular_work_may_end_itself_and_other_threads_reach_the_main_one()
    {
        var helper = ThreadHelper.Instance;
        var rounds = new List<string>();
        void Once()
        {
            rounds.Add("once");
            helper.UnRegisterUpdate(Once);
        }
        helper.RegisterUpdate(Once);
        helper.RegisterUpdate(() => rounds.Add("slow"), 0.15f);
        var worker = new Thread(() => ThreadHelper.RunOnMainThread(() => rounds.Add($"main {App.IsMainThread}")));
        worker.Start();
        worker.Join();
        for (var i = 0; i < 5; i++)
            App.Step(0.1);
        Assert.Equal(["main True", "once", "slow", "slow"], rounds);
    }

    private sealed class Idler : Component;

    private sealed class Weed(int value, string latin) : SuperEnum(value)
    {
        public static readonly Weed Common = new(3, "dandelion");
        public static readonly Weed Rare = new(1, "orchid");

        public string Latin { get; } = latin;
    }
}
