using System.Numerics;

namespace Tallowmere;

/// <summary>A finger on a board: its number, and its place in the world.</summary>
public readonly record struct CellTouch(int PointerId, Vector2 Position);

/// <summary>A board whose letters a finger draws lines over. It finds the letters itself, so that a finger between two of them means one.</summary>
public interface ICellClickForward
{
    void OnPointerDown(CellTouch touch);

    void OnDrag(CellTouch touch);

    void OnPointerUp(CellTouch touch);
}
