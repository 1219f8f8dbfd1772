using System.Numerics;

namespace Tallowmere;

// What grows on the board's edge.
public abstract partial class BoardLetter
{
    private const float GrowSeconds = 0.2f;
    private const float FootDepth = 14;

    private readonly List<Node> _Adornments = [];
    private bool _AdornmentsPlaced;
    private bool _AdornmentsVisible;

    /// <summary>From the letters' cells to the edge of the page.</summary>
    public float ToPageEdge { get; set; }

    /// <summary>The sides on which nothing stands beside the letter.</summary>
    protected abstract (bool Top, bool Left, bool Bottom, bool Right) OpenSides { get; }

    /// <summary>
    /// Plants belong to the nature theme, and to machines that have time for them. They grow once, as often as chance wants on each side where the
    /// board ends here, and from then on only come and go.
    /// </summary>
    /// <param name="corners">How often something grows on a corner; below 0 never.</param>
    public void UpdateAdornments(float top, float left, float bottom, float right, float corners)
    {
        if (Vor.ConfigData.CurrentTheme != Theme.Nature || !QualityManager.Instance.IsMinimumAdornmentsQuality())
            HideAdornments();
        else if (_AdornmentsPlaced)
            ShowAdornments();
        else
            PlaceAdornment(top, left, bottom, right, corners);
    }

    public void HideAdornments()
    {
        if (!_AdornmentsVisible)
            return;
        _AdornmentsVisible = false;
        foreach (var adornment in _Adornments)
            adornment.ScaleTo(0, GrowSeconds).Ease(Eases.InBack).Then(() => adornment.Active = false);
    }

    private void PlaceAdornment(float top, float left, float bottom, float right, float corners)
    {
        (_AdornmentsPlaced, _AdornmentsVisible) = (true, true);
        var chance = App.Random.Range(0f, 1f);
        var (isTop, isLeft, isBottom, isRight) = OpenSides;
        var isCorner = corners >= 0 && (isTop || isBottom) && (isLeft || isRight) && chance <= corners;
        Grow(isTop, top, new Vector2(0, 1), 0);
        Grow(isLeft, left, new Vector2(-1, 0), 90);
        Grow(isBottom, bottom, new Vector2(0, -1), 180);
        Grow(isRight, right, new Vector2(1, 0), -90);

        void Grow(bool isAtEdge, float frequency, Vector2 side, float turn)
        {
            if (isAtEdge && (isCorner || chance <= frequency))
                AddAdornment(side, turn);
        }
    }

    private void ShowAdornments()
    {
        if (_AdornmentsVisible)
            return;
        _AdornmentsVisible = true;
        _Adornments.ForEach(LetGrow);
    }

    private void AddAdornment(Vector2 side, float turn)
    {
        if (MiscellaneousProvider.Instance.GetRandomAdornment() is not { } adornment)
            return;
        adornment.SetParent(Node);
        // Its foot is behind the page.
        adornment.Sorting = new Sorting(SortingLayers.Default, -1);
        adornment.Anchor = new Vector2(0.5f);
        (adornment.Position, adornment.Rotation) = (side * (50 + ToPageEdge - FootDepth), turn);
        _Adornments.Add(adornment);
        LetGrow(adornment);
    }

    private static void LetGrow(Node adornment)
    {
        adornment.Active = true;
        adornment.Scale = Vector2.Zero;
        adornment.ScaleTo(1, GrowSeconds).Ease(Eases.OutBack);
    }

    protected void RemoveAdornments()
    {
        (_AdornmentsPlaced, _AdornmentsVisible) = (false, false);
        foreach (var adornment in _Adornments)
        {
            adornment.StopTweens();
            adornment.Scale = Vector2.One;
            MiscellaneousProvider.Instance.ReturnAdornmentToPool(adornment);
        }
        _Adornments.Clear();
    }
}
