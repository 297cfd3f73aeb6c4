using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Finds places for many boxes on few pages, without overlaps.</summary>
public static class AtlasPacker
{
    public const int LargestSide = 4096;

    /// <summary>Heights can be halved a few times without a rest, for the smaller copies of a page.</summary>
    private const int HeightStep = 16;

    private static readonly int[] PageWidths = [2048, LargestSide];

    /// <summary>One page: its size and, for each box that it holds, the box's number and place.</summary>
    public sealed record Page(SKSizeI Size, IReadOnlyList<(int Box, SKPointI Place)> Places);

    /// <summary>Packs all boxes in the way that needs the fewest pages and, among those, the least room.</summary>
    public static IReadOnlyList<Page> Pack(IReadOnlyList<SKSizeI> boxes) =>
        PageWidths.Where(width => boxes.All(box => box.Width <= width)).Select(width => Pack(boxes, width))
            .MinBy(pages => (pages.Count, pages.Sum(page => (long)page.Size.Width * page.Size.Height)))
        ?? throw new ArgumentException($"A box is wider than {LargestSide}.");

    private static List<Page> Pack(IReadOnlyList<SKSizeI> boxes, int width)
    {
        var pages = new List<Page>();
        var waiting = Enumerable.Range(0, boxes.Count)
            .OrderByDescending(box => boxes[box].Height).ThenByDescending(box => boxes[box].Width).ToList();
        while (waiting.Count > 0)
        {
            var shelf = new FreeRoom(width, LargestSide);
            var places = new List<(int Box, SKPointI Place)>();
            waiting.RemoveAll(box =>
            {
                if (shelf.Take(boxes[box]) is not { } place) return false;
                places.Add((box, place));
                return true;
            });
            if (places.Count == 0) throw new ArgumentException($"A box is higher than {LargestSide}.");
            var height = places.Max(place => place.Place.Y + boxes[place.Box].Height);
            pages.Add(new Page(new SKSizeI(width, (height + HeightStep - 1) / HeightStep * HeightStep), places));
        }
        return pages;
    }

    /// <summary>The largest free rectangles of a page. They overlap each other, never a box.</summary>
    private sealed class FreeRoom(int width, int height)
    {
        private readonly List<SKRectI> _free = [new(0, 0, width, height)];

        /// <summary>Takes the highest place that a box fits in, or null when there is none.</summary>
        public SKPointI? Take(SKSizeI box)
        {
            SKRectI? best = null;
            foreach (var room in _free)
                if (box.Width <= room.Width && box.Height <= room.Height && (best is not { } other || (room.Top, room.Left).CompareTo((other.Top, other.Left)) < 0))
                    best = room;
            if (best is not { } found) return null;
            Occupy(SKRectI.Create(found.Left, found.Top, box.Width, box.Height));
            return found.Location;
        }

        private void Occupy(SKRectI taken)
        {
            var cut = _free.Where(room => room.IntersectsWith(taken)).ToList();
            _free.RemoveAll(room => room.IntersectsWith(taken));
            foreach (var room in cut)
            {
                Add(new SKRectI(room.Left, room.Top, room.Right, taken.Top));
                Add(new SKRectI(room.Left, taken.Bottom, room.Right, room.Bottom));
                Add(new SKRectI(room.Left, room.Top, taken.Left, room.Bottom));
                Add(new SKRectI(taken.Right, room.Top, room.Right, room.Bottom));
            }
        }

        private void Add(SKRectI room)
        {
            if (room.Width <= 0 || room.Height <= 0 || _free.Exists(other => other.Contains(room))) return;
            _free.RemoveAll(room.Contains);
            _free.Add(room);
        }
    }
}
