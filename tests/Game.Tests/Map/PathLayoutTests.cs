/*
 * Lays the 3900 levels of the campaign out as a path of pieces and checks the result by numbers
 * alone. The constructor reads the chapters from the shipped level content and passes them through
 * Lay, so the tests share one finished path in _path. Most walk its pieces from the bottom up,
 * keep running totals of slots, heights and button numbers, and compare these with what the path
 * answers to lookups. The others lay scenery over the same length, or set a PathState on the path
 * and jump to a level.
 */
using System.Numerics;
using Tallowmere.ZozeVezari.DataV2;
using static Tallowmere.PathReward;

namespace Fernhollow.Game.Tests.Map;

/// <summary>The campaign's way and the land beside it, without anything to look at.</summary>
public sealed class PathLayoutTests : GameTest
{
    private readonly PathLayout _path;
    private readonly List<WSChapter> _chapters;

    public PathLayoutTests()
    {
        // Lay reads _chapters, so the chapters have to be there before the path is laid.
        _chapters = LevelContent.Current.SearchData.GetChapters();
        _path = Lay();
    }

    [Fact]
    public void All_levels_stand_on_one_path_without_a_gap()
    {
        // The first piece lies wholly below height zero: the walk starts at minus its length,
        // which brings the second piece to height 0.
        var (number, slots, height) = (0, 0, -_path.Segments[0].Template.Length);
        var before = _path.Segments[0];
        foreach (var piece in _path.Segments)
        {
            Assert.Equal((slots, height), (piece.StartSlotIndex, piece.Position));
            if (piece.SegmentIndex > 0)
            {
                // A template may come back later on the path, but not twice in a row.
                Assert.NotSame(before.Template, piece.Template);
                // Both run straight up where they meet.
                Assert.InRange(before.Template.Points[^1].X - piece.Template.Points[0].X, -0.1f, 0.1f);
                // Way gives a direction of length 1, so a Y of 0.98 or more means at most about 11
                // degrees off the vertical.
                Assert.InRange(Way(before.Template, ^2, ^1).Y, 0.98f, 1);
                Assert.InRange(Way(piece.Template, 0, 1).Y, 0.98f, 1);
            }
            foreach (var button in piece.Buttons)
            {
                Assert.Equal(++number, button.ButtonNumber);
                // A button's SlotIndex counts within its piece, SlotOf along the whole path. In a
                // piece that starts at slot 20, a button in slot 3 has to be found at 23.
                Assert.Equal(slots + button.SlotIndex, _path.SlotOf(number));
                Assert.Equal(piece.SegmentIndex, _path.FindSegmentIndexForButton(number));
                Assert.Equal(piece.SegmentIndex, _path.FindSegmentIndexAt(_path.HeightOf(number)));
                Assert.DoesNotContain(piece.Signs, sign => sign.SlotIndex == button.SlotIndex);
            }
            // The totals grow only after the checks, so at the top of the loop they hold the sum
            // of the pieces before this one.
            slots += piece.Template.PathSlotsCount;
            height += piece.Template.Length;
            before = piece;
        }
        // As the walk began below zero, Length is the sum of the pieces without the first, while
        // Slots counts the first one too.
        Assert.Equal((3900, _path.Length, _path.Slots), (number, height, slots));

        static Vector2 Way(PathTemplate piece, Index from, Index to) => Vector2.Normalize(piece.Points[to] - piece.Points[from]);
    }

    [Fact]
    public void Chapters_end_with_a_medal_and_their_parts_with_a_gift_and_a_plaque_for_what_comes_next()
    {
        var (rewards, signs) = (new Dictionary<int, PathReward>(), new List<PathSign>());
        foreach (var piece in _path.Segments)
        {
            // Add throws on a number it already holds, so a button number that occurs twice fails
            // here.
            piece.Buttons.ForEach(button => rewards.Add(button.ButtonNumber, button.Reward));
            signs.AddRange(piece.Signs);
            // A plaque or end sign for level n stands behind button n - 1, so level 1 has no
            // button to ask for. Dividing by Unit turns the slot's place in the template into path
            // height, to which the piece's own position is added.
            foreach (var sign in piece.Signs.FindAll(static sign => sign.Kind != PathSignKind.Checkpoint && sign.Level > 1))
                Assert.Equal(piece.Position + piece.Template.PathSlots[sign.SlotIndex].Place.Y / PathTemplate.Unit, _path.HeightOfSignBehind(sign.Level - 1));
        }
        Assert.Equal(50, _chapters.Count);
        foreach (var chapter in _chapters)
        {
            Assert.Equal(GenericMedal, rewards[chapter.EndLevel]);
            Assert.Contains(signs, sign => (sign.Kind, sign.Level) == (PathSignKind.Checkpoint, chapter.EndLevel));
            foreach (var part in chapter.SubChapters)
            {
                Assert.Contains(signs, sign => (sign.Kind, sign.Level) == (PathSignKind.Plaque, part.StartLevel));
                // A button has one reward, so the part that closes a chapter carries the medal in
                // place of the gift.
                if (part.EndLevel != chapter.EndLevel)
                    Assert.Equal(Hint, rewards[part.EndLevel]);
            }
        }
        // The loop found a medal at the end of each chapter; the total of 50 rules out further
        // ones elsewhere.
        Assert.Equal(50, new List<PathReward>(rewards.Values).FindAll(reward => reward == GenericMedal).Count);
        Assert.Equal((PathSignKind.End, 3901), (signs[^1].Kind, signs[^1].Level));
    }

    [Fact]
    public void The_way_is_the_same_at_every_visit_and_disturbs_no_other_chance()
    {
        // The shared random state is read before anything is laid again. A layout that drew from
        // App.Random would move it and change later chances in the game.
        var before = App.Random.State;
        Assert.Equal(Describe(_path), Describe(Lay()));
        Assert.Equal(Describe(new SceneryLayout(_path.Length, 3900)), Describe(new SceneryLayout(_path.Length, 3900)));
        // The second argument has to influence the land: with the same length but 1 instead of
        // 3900, the order of stretches differs.
        Assert.NotEqual(Describe(new SceneryLayout(_path.Length, 3900)), Describe(new SceneryLayout(_path.Length, 1)));
        Assert.Equal(before, App.Random.State);

        // Only the order of template names or land types is compared, not positions, buttons or
        // signs.
        static string Describe(object layout) => layout switch
        {
            PathLayout path => string.Join(' ', new List<SegmentMetadata>(path.Segments).ConvertAll(piece => piece.Template.Name)),
            SceneryLayout land => string.Join(' ', new List<BackgroundSegmentMetadata>(land.Segments).ConvertAll(stretch => $"{stretch.Type}")),
            _ => "",
        };
    }

    [Fact]
    public void The_land_is_as_long_as_the_path_and_changes_all_the_way()
    {
        var land = new List<BackgroundSegmentMetadata>(new SceneryLayout(_path.Length, 3900).Segments);
        Assert.Equal(BackgroundSegmentType.River, land[1].Type);
        Assert.Equal(BackgroundSegmentType.Forest, land[2].Type);
        Assert.Equal(BackgroundSegmentType.River, land[^2].Type);
        // The last stretch begins 14 to 15 above the end of the path, so the land goes on past the
        // last level.
        Assert.InRange(land[^1].StartY - _path.Length, 14, 15);
        var (lastRiver, longestDry, same) = (0, 0, 0);
        for (var i = 1; i < land.Count; i++)
        {
            Assert.Equal(land[i - 1].EndY, land[i].StartY);
            same += land[i].Type == land[i - 1].Type ? 1 : 0;
            if (land[i].Type != BackgroundSegmentType.River)
                continue;
            // Dry land is measured from the end of one river to the start of the next, and from
            // height 0 for the first. Nothing long is missed at the top, because the last stretch
            // but one is a river.
            longestDry = Math.Max(longestDry, land[i].StartY - lastRiver);
            lastRiver = land[i].EndY;
        }
        Assert.InRange(longestDry, 1, 600);
        Assert.InRange(same, 0, 20);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1950)]
    [InlineData(3900)]
    [InlineData(3901)]
    public void A_jump_settles_buttons_and_lines(int button)
    {
        var state = new PathState(_path);
        state.JumpTo(button);
        // Level 3901 stands for a finished campaign: 3900 levels completed, none open (0) and the
        // line reached equal to the number of pieces. A jump to 1950 gives 1949 completed and 1950
        // open.
        Assert.Equal((button - 1, button > 3900 ? 0 : button), (state.Completed, state.Open));
        Assert.InRange(state.Walked, 0, state.Reached);
        Assert.Equal(button > 3900 ? _path.Segments.Count : _path.LineTo(_path.SlotOf(button)), state.Reached);
        Assert.Equal(PathButton.State.Unavailable, state.StateOf(3902));
    }

    private PathLayout Lay()
    {
        // Levels count from 1, the positions given to PathLayout from 0. A part that starts at
        // level 11 gives 9, the position of level 10, where the part before it ends. A part that
        // starts at level 1 would give -1 and is held at 0.
        var parts = new List<int>();
        foreach (var chapter in _chapters)
            parts.AddRange(chapter.SubChapters.ConvertAll(part => Math.Max(0, part.StartLevel - 2)));
        return new PathLayout(3900, 3900, parts, _chapters.ConvertAll(chapter => chapter.EndLevel - 1));
    }
}
