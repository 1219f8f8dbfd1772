/*
 * Exercises routines, timers, awaited frames, tweens, clips and the random source on an App whose
 * time the tests move themselves by stepping it. The work under test appends words to _steps, and
 * the assertions compare that list, its order included, with what each frame should have done.
 * Some routines begin within the call that starts them, so a word can be there before the first
 * step. xUnit makes a new instance for each test case, so _app and _steps begin fresh and Dispose
 * ends the app afterwards.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Fernhollow.Engine.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly App _app = new();
    private readonly List<string> _steps = [];

    public void Dispose() => _app.Dispose();

    [Fact]
    public void A_picture_of_the_screen_waits_for_nothing_that_is_done_beside_the_frames()
    {
        // endedBefore starts at -1, so a count that was never read can't pass for the expected 0.
        var (isSeen, ended, endedBefore) = (new ManualResetEventSlim(), 0, -1);
        // Tests run on the threads that work beside the frames; a game's frame loop has its own.
        var loop = new Thread(() =>
        {
            // This app is made, used and disposed on the loop's own thread; _app stays with the
            // thread of the test.
            using var app = new App();
            ThreadPool.GetMinThreads(out var threads, out _);
            // With a minimum of 8 pool threads this hands over 16 jobs, more than the pool starts
            // without delay, so a picture that needed a pool thread would have to wait behind
            // blocked ones.
            for (var i = 0; i < 2 * threads; i++)
            {
                app.Background.Run(() =>
                {
                    // The limit of two seconds keeps the test from hanging: if Freeze waited for
                    // these jobs, they would run out, be counted, and the last assertion would
                    // fail.
                    isSeen.Wait(TimeSpan.FromSeconds(2));
                    Interlocked.Increment(ref ended);
                });
            }
            app.Renderer.Freeze().Dispose();
            // The count has to be read before isSeen is set, because setting it lets the jobs end
            // and add to the count.
            endedBefore = Volatile.Read(ref ended);
            isSeen.Set();
        });
        loop.Start();
        loop.Join();
        Assert.Equal(0, endedBefore);
    }

    [Fact]
    public void The_first_step_runs_in_the_start_call_and_waits_are_exact()
    {
        var task = _app.Routines.Start(Steps());
        // No step has been made yet, so everything before the first yield must have run inside
        // Start.
        Assert.Equal(["begun"], _steps);
        _app.Step(0.1);
        Assert.Equal("frame", _steps[^1]);
        // The wait of 0.3 seconds began in the step that added "frame". Two more steps bring it to
        // 0.2, which isn't enough, and the third reaches 0.3.
        _app.Step(0.1);
        _app.Step(0.1);
        Assert.Equal("frame", _steps[^1]);
        _app.Step(0.1);
        Assert.Equal("seconds", _steps[^1]);
        // Advance and EndFrame are called apart here to look between them: the list is unchanged
        // after Advance, and the wait for the end of the frame is over only with EndFrame.
        _app.Advance(0.1);
        Assert.Equal("seconds", _steps[^1]);
        _app.EndFrame();
        Assert.Equal("end of frame", _steps[^1]);
        Assert.False(task.IsRunning);

        IEnumerator<Wait> Steps()
        {
            _steps.Add("begun");
            yield return Wait.Frame;
            _steps.Add("frame");
            yield return Wait.Seconds(0.3f);
            _steps.Add("seconds");
            yield return Wait.Frame;
            yield return Wait.EndOfFrame;
            _steps.Add("end of frame");
        }
    }

    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    [InlineData(7)]
    public void Many_short_waits_take_as_long_as_they_say(int rate)
    {
        var end = 0d;
        _app.Step(0.1);
        // Await is posted so that it begins inside the app's loop. Its task is dropped, since it
        // reports by adding its measured time to _steps.
        _app.Post(() => _ = Await());
        _app.Routines.Start(Count());
        // Both parts must have reported: Count sets end, and Await fills _steps. The loop has no
        // other way out.
        while (end == 0 || _steps.Count == 0)
            _app.Step(1.0 / rate);
        // Fifty rounds of two waits of 0.0385 seconds make 3.85, and the step before the start
        // adds 0.1, which gives 3.95. Only one frame may come on top, so the waits must carry
        // their remainders over: rounded up to whole frames at a rate of 7, a hundred waits would
        // take over 14 seconds.
        Assert.InRange(end, 3.949, 3.95 + 1.0 / rate);
        // A hundred waits of 0.02 seconds make 2, counted from begun and not from zero; up to two
        // frames more are allowed.
        Assert.InRange(double.Parse(_steps[0], System.Globalization.CultureInfo.InvariantCulture), 1.999, 2.001 + 2.0 / rate);

        IEnumerator<Wait> Count()
        {
            for (var i = 0; i < 50; i++)
            {
                yield return Wait.Seconds(0.0385f);
                yield return Wait.For(_app.Routines.Start(Rest()));
            }
            end = _app.Clock.Time;
        }

        static IEnumerator<Wait> Rest()
        {
            yield return Wait.Seconds(0.0385f);
        }

        async Task Await()
        {
            var begun = _app.Clock.Time;
            for (var i = 0; i < 100; i++)
                await Frames.Seconds(0.02f);
            _steps.Add(FormattableString.Invariant($"{_app.Clock.Time - begun}"));
        }
    }

    /// <summary>
    /// "a" writes a1 within its own Start call, before "b" arrives, so a1 stands first in all three
    /// modes. Drop keeps "b" out, Replace cuts "a" off before a2, and Queue holds b1 back until "a"
    /// has ended.
    /// </summary>
    [Theory]
    [InlineData(StartMode.Drop, "a1 a2")]
    [InlineData(StartMode.Replace, "a1 b1 b2")]
    [InlineData(StartMode.Queue, "a1 a2 b1 b2")]
    public void A_slot_holds_one_task_at_a_time(StartMode mode, string expected)
    {
        var slot = new RoutineSlot();
        _app.Routines.Start(slot, Named("a"), mode);
        var second = _app.Routines.Start(slot, Named("b"), mode);
        // Null is the answer exactly when the new task was dropped; a queued one gets its handle
        // at once, though it hasn't begun.
        Assert.Equal(mode == StartMode.Drop, second == null);
        for (var i = 0; i < 5; i++)
            _app.Step();
        Assert.Equal(expected, string.Join(' ', _steps));
        Assert.False(slot.IsRunning);
    }

    /// <summary>Whether the task that is waited for stands before or after the waiting one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_waits_for_a_task_goes_on_in_the_frame_in_which_it_ends(bool startsLater)
    {
        _app.Routines.Start(Waiting());
        for (var i = 0; i < 4; i++)
            _app.Step();
        // Named lasts one frame. Started in the first call, before any step, it ends in frame 1;
        // started one frame later, it ends in frame 2. The waiting routine must write that same
        // number and not the next.
        Assert.Equal(["a1", "a2", $"frame {(startsLater ? 2 : 1)}"], _steps);

        IEnumerator<Wait> Waiting()
        {
            if (startsLater)
                yield return Wait.Frame;
            yield return Wait.For(_app.Routines.Start(Named("a")));
            _steps.Add($"frame {_app.Clock.Frame}");
        }
    }

    [Fact]
    public void The_queue_of_a_slot_keeps_its_order_when_its_task_is_stopped()
    {
        var slot = new RoutineSlot();
        var first = _app.Routines.Start(slot, Named("a"), StartMode.Queue);
        _app.Routines.Start(slot, Named("b"), StartMode.Queue);
        // "a" is stopped at its first yield, so a2 never comes. "c" is added right after, when "b"
        // may not have begun, and must still line up behind it.
        first!.Stop();
        _app.Routines.Start(slot, Named("c"), StartMode.Queue);
        for (var i = 0; i < 5; i++)
            _app.Step();
        Assert.Equal("a1 b1 b2 c1 c2", string.Join(' ', _steps));
    }

    [Fact]
    public void Tasks_end_with_their_owner_their_tag_and_their_own_wish()
    {
        var owner = new Node("Owner");
        var component = owner.Add<HitArea>();
        var slot = new RoutineSlot();
        // This task belongs to the component, the next one only to its tag, and the third to a
        // slot, so each is ended in a different way.
        var own = component.Run(Forever());
        var tagged = _app.Routines.Start(Forever(), null, "glow");
        _app.Routines.Start(slot, StopsItself());
        _app.Routines.StopTag("glow");
        owner.Active = false;
        // Switching the owner on again must not bring the task back that ended when it was
        // switched off.
        owner.Active = true;
        _app.Step();
        Assert.False(own.IsRunning);
        Assert.False(tagged.IsRunning);
        Assert.False(slot.IsRunning);
        // The two words come from the finally blocks of the two Forever routines, so stopping a
        // routine also has to dispose its enumerator.
        Assert.Equal(["released", "released"], _steps);

        IEnumerator<Wait> Forever()
        {
            try
            {
                while (true)
                    yield return Wait.Frame;
            }
            finally
            {
                _steps.Add("released");
            }
        }

        IEnumerator<Wait> StopsItself()
        {
            // This runs inside the Start call, so the slot must already hold the task when its
            // first step runs. The yield below is still reached, but nothing may continue after
            // it.
            slot.Stop();
            yield return Wait.Frame;
            _steps.Add("never");
        }
    }

    [Fact]
    public void Timers_run_after_the_current_code_and_die_with_their_owner()
    {
        var owner = new Node("Owner");
        _app.Timers.After(0, () => _steps.Add("soon"));
        // The owner is destroyed before the 0.1 seconds have passed, so this call must fall away.
        _app.Timers.After(0.1f, () => _steps.Add("never"), owner);
        var beat = _app.Timers.Every(0.5f, () => _steps.Add("beat"));
        // Even a delay of zero doesn't run within the call that sets it.
        Assert.Empty(_steps);
        owner.DestroyNow();
        // Ten steps of 0.1 make one second, so the beat comes at 0.5 and 1.0. After Stop, another
        // whole second adds nothing.
        for (var i = 0; i < 10; i++)
            _app.Step(0.1);
        beat.Stop();
        _app.Step(1);
        Assert.Equal(["soon", "beat", "beat"], _steps);
    }

    [Fact]
    public void Awaited_frames_go_on_within_the_frame_and_can_be_cancelled()
    {
        using var cancel = new CancellationTokenSource();
        var work = Task.CompletedTask;
        // Work begins in the first step, when 0.1 seconds have passed. Its wait of 0.2 is
        // therefore over at 0.3, in frame 3, and the code after it must run on the main thread.
        _app.Post(() => work = Work());
        _app.Step(0.1);
        _app.Step(0.1);
        _app.Step(0.1);
        Assert.Equal(["3 True"], _steps);
        cancel.Cancel();
        // The step lets the waiting code notice the token; the task must then count as cancelled
        // and not as failed.
        _app.Step();
        Assert.True(work.IsCanceled);

        async Task Work()
        {
            await Frames.Seconds(0.2f);
            _steps.Add($"{_app.Clock.Frame} {_app.IsMainThread}");
            // The condition is never true, so the token is the only way out.
            await Frames.Until(() => false, cancel.Token);
        }
    }

    [Fact]
    public void Tweens_write_first_in_the_next_step_and_complete_once()
    {
        var node = new Node("Moved") { Opacity = 0 };
        var completed = 0;
        node.FadeTo(1, 0.2f).Ease(Eases.Linear).Then(() => completed++);
        // FadeTo itself writes nothing; the first value comes with the next step, which is half of
        // 0.2 seconds and so gives 0.5.
        Assert.Equal(0, node.Opacity);
        _app.Step(0.1);
        Assert.Equal(0.5f, node.Opacity, 3);

        // The same movement again takes the place of the first, which then completes nothing.
        node.FadeTo(0, 0.1f).Then(() => completed += 10);
        _app.Step(0.1);
        _app.Step(0.1);
        Assert.Equal(0, node.Opacity);
        // Exactly 10 shows two things: the replaced fade never added its 1, and the second one
        // completed once although two steps passed.
        Assert.Equal(10, completed);

        var bounces = new List<float>();
        _app.Tweens.Value(0, 1, 0.1f, bounces.Add).Ease(Eases.Linear).Loop(2, yoyo: true);
        for (var i = 0; i < 5; i++)
            _app.Step(0.05);
        // In steps of half a run the value goes 0.5, 1 and back 0.5, 0. There and back count as
        // the two loops, so the fifth step writes nothing.
        Assert.Equal([0.5f, 1, 0.5f, 0], bounces.ConvertAll(value => MathF.Round(value, 2)));
    }

    [Fact]
    public void A_sequence_may_move_one_thing_twice_and_go_round()
    {
        var node = new Node("Moved");
        var seen = new List<float>();
        // Both fades move the opacity of the same node. Started on their own, the second would
        // replace the first; within the sequence they take turns.
        var sequence = _app.Tweens.Sequence(node)
            .Then(node.FadeTo(0, 0.1f))
            .Call(() => seen.Add(node.Opacity))
            .Then(node.FadeTo(1, 0.1f))
            .Call(() => seen.Add(node.Opacity))
            .Endless();
        // A round takes about 0.2 seconds and notes two values, so two seconds leave ample room
        // for the six that are compared.
        Pass(2);
        Assert.True(seen.Count >= 6);
        Assert.Equal([0, 1, 0, 1, 0, 1], seen[..6]);

        // Whatever else moves the node takes it over.
        node.FadeTo(0.5f, 0.1f).Then(() => _steps.Add("taken over"));
        Pass(0.5f);
        Assert.Equal(0.5f, node.Opacity, 3);
        Assert.False(sequence.IsRunning);

        sequence = _app.Tweens.Sequence(node).Wait(0.1f).Completed(() => _steps.Add("never"));
        // This endless round takes no time at all, so a step must leave it after a while for Pass
        // to return. It has no owner and goes on when the node is destroyed.
        _app.Tweens.Sequence().Endless().Call(() => _steps.Add("round"));
        node.DestroyNow();
        Pass(0.2f);
        Assert.False(sequence.IsRunning);
        Assert.Equal("taken over", _steps[0]);
        Assert.DoesNotContain("never", _steps);

        void Pass(float seconds)
        {
            for (var time = 0f; time < seconds; time += 0.02f)
                _app.Step(0.02);
        }
    }

    [Fact]
    public void A_movement_with_a_delay_takes_over_when_it_begins()
    {
        var node = new Node("Moved");
        node.FadeTo(0, 0.2f).Ease(Eases.Linear).Then(() => _steps.Add("gone"));
        // A fade without a delay would replace the first at once. This one must leave it alone
        // until its 0.5 seconds are over.
        node.FadeTo(1, 0.1f).Delay(0.5f);
        _app.Step(0.1);
        Assert.Equal(0.5f, node.Opacity, 3);
        // At 0.25 seconds the first fade, 0.2 long, has completed. Five more steps reach 0.75,
        // past the end of the second at 0.6.
        _app.Step(0.15);
        Assert.Equal(["gone"], _steps);
        for (var i = 0; i < 5; i++)
            _app.Step(0.1);
        Assert.Equal(1, node.Opacity);
    }

    [Fact]
    public void Clips_make_their_calls_in_every_round_and_a_missing_one_blocks_nobody()
    {
        var player = new Node("Animated").Add<ClipPlayer>();
        player.Clips.Add(new Clip("Beat", 0.2f) { Loops = true, Events = [(0, _ => _steps.Add("start")), (0.1f, _ => _steps.Add("half"))] });
        player.Play(0);
        // Nine steps of 0.05 make 0.45 seconds. In a clip of 0.2 that gives "start" at 0, 0.2 and
        // 0.4 and "half" at 0.1 and 0.3.
        for (var i = 0; i < 9; i++)
            _app.Step(0.05);
        Assert.Equal(["start", "half", "start", "half", "start"], _steps);
        // The player has one clip, so index 7 names none. It must end what was playing and not
        // throw.
        player.Play(7);
        Assert.Equal((false, 0, 0), (player.IsPlaying, player.Length, player.Remaining));
    }

    [Fact]
    public void The_random_source_never_changes()
    {
        var random = new RandomSource(2026);
        var drawn = new List<int>();
        for (var i = 0; i < 6; i++)
            drawn.Add(random.Range(0, 1000));
        Assert.Equal(Expected, drawn);
        // An empty range gives its only bound back.
        Assert.Equal(5, random.Range(5, 5));
        for (var i = 0; i < 1000; i++)
            Assert.InRange(random.Range(-2f, 3f), -2f, 3f);
    }

    /// <summary>
    /// The first six draws for this seed, in order. Any change to how numbers are drawn shows up
    /// here.
    /// </summary>
    private static readonly int[] Expected = [452, 606, 164, 688, 113, 309];

    /// <summary>
    /// Writes its first word within the call that starts it and its second one frame later, so a
    /// test can tell begun from finished.
    /// </summary>
    private IEnumerator<Wait> Named(string name)
    {
        _steps.Add(name + "1");
        yield return Wait.Frame;
        _steps.Add(name + "2");
    }
}
