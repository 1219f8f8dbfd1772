namespace Tallowmere;

/// <summary>Where a view that has to scroll ends best: in the middle of something, for whoever sees whole rows doesn't look for more.</summary>
internal static class RowEnd
{
    // So much of a thing is seen, and so much is left out, or a share of a small one.
    private const float Seen = 70;
    private const float Hidden = 32;
    private const float SeenShare = 0.65f;

    // What is lower, such as a bar, looks whole wherever it ends.
    private const float LeastHeight = 40;

    /// <summary>The largest height that cuts something in two and is no more than a view has now.</summary>
    public static float Within(ScrollView view)
    {
        var (most, end) = (view.Node.Height, 0f);
        Layout.Rebuild(view.Content);
        Look(view.Content);
        return end > 0 ? end : most;

        void Look(Node node)
        {
            foreach (var child in node.Children)
            {
                if (!child.Active)
                    continue;
                if (child.Get<Visual>() == null)
                {
                    Look(child);
                    continue;
                }
                // As before anything was scrolled: a window that is open keeps its height.
                var rect = child.WorldRect;
                var (top, bottom) = (-view.Content.ToLocal(rect.Max).Y, -view.Content.ToLocal(rect.Min).Y);
                var height = bottom - top;
                if (height >= LeastHeight && top + Math.Min(Seen, height * SeenShare) <= most)
                    end = Math.Max(end, Math.Min(most, bottom - Math.Min(Hidden, height * (1 - SeenShare))));
            }
        }
    }
}
