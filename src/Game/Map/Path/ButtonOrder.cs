namespace Tallowmere;

/// <summary>
/// Decides which places of the path hold a button and which stay free. What is special needs room after it: one free place after a
/// gift, two after a medal. The room is taken from the free places further on.
/// </summary>
internal static class ButtonOrder
{
    public enum Place
    {
        Free = 0,
        Plain = 1,
        Gift = 2,
        Medal = 3,
    }

    /// <param name="slots">All places of the path.</param>
    /// <param name="gifts">Buttons with a gift, counted from 0, like those with a medal, which come before gifts.</param>
    public static List<Place> Arrange(int buttons, int slots, List<int> gifts, List<int> medals)
    {
        var places = new List<Place>(slots);
        for (var i = 0; i < Math.Max(buttons, slots); i++)
            places.Add(i < buttons ? Place.Plain : Place.Free);
        Mark(places, gifts, Place.Gift);
        Mark(places, medals, Place.Medal);
        if (gifts.Contains(0))
            GiveTheStartRoom(places);
        GiveRoom(places);
        EndWithTheLast(places);
        return places;
    }

    private static void Mark(List<Place> places, List<int> buttons, Place mark)
    {
        foreach (var button in buttons)
        {
            if (button >= 0 && button < places.Count && places[button] != Place.Free)
                places[button] = mark;
        }
    }

    private static void GiveTheStartRoom(List<Place> places)
    {
        var first = places.IndexOf(Place.Gift);
        if (first < 0)
            return;
        places.RemoveAt(first);
        places.Insert(0, Place.Gift);
        Free(places, 1);
        Free(places, 2);
    }

    private static void GiveRoom(List<Place> places)
    {
        for (var i = 0; i < places.Count; i++)
        {
            if (places[i] == Place.Gift)
            {
                Free(places, i + 1);
            }
            else if (places[i] == Place.Medal)
            {
                Free(places, i + 1);
                Free(places, i + 2);
                i += 2;
            }
        }
    }

    /// <summary>Moves the nearest free place beyond it here, if there is one.</summary>
    private static void Free(List<Place> places, int at)
    {
        if (at >= places.Count || places[at] == Place.Free)
            return;
        var free = places.IndexOf(Place.Free, at);
        if (free < 0)
            return;
        places.RemoveAt(free);
        places.Insert(at, Place.Free);
    }

    /// <summary>After the last gift or medal comes just its own room: free places that are left over lie before it.</summary>
    private static void EndWithTheLast(List<Place> places)
    {
        var last = places.FindLastIndex(static place => place is Place.Gift or Place.Medal);
        if (last < 0)
            return;
        var mark = places[last];
        var room = mark == Place.Medal ? 2 : 1;
        places.RemoveAt(last);
        places.Insert(Math.Max(0, places.Count - room), mark);
        for (var free = places.Count - 1 - places.FindLastIndex(static place => place != Place.Free); free < room; free++)
            places.Add(Place.Free);
    }
}
