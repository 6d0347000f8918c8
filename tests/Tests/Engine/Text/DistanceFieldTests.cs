namespace Tests.Engine.Text;

public class DistanceFieldTests
{
    // A bar 40 pixels wide whose left column is covered by a part: its edge moves by that part of a pixel.
    [Theory]
    [InlineData(255, 0)]
    [InlineData(128, 0.5f)]
    public void The_field_tells_how_far_the_edge_is(byte coverage, float shift)
    {
        const int width = 40, height = 400;
        var bar = new byte[width * height];
        Array.Fill<byte>(bar, 255);
        for (var y = 0; y < height; y++) bar[y * width] = coverage;

        var field = DistanceField.from(new(bar, width, height, 8, 0));
        var middle = field.Height / 2 * field.Width;
        for (var x = 0; x < field.Width; x++)
        {
            // In texels from the pen; the bar begins at 2 and ends at 12.
            var at = field.Left + x + 0.5f;
            var outside = Math.Max(2 + shift / DistanceField.Oversampling - at, at - 12);
            Assert.Equal(Math.Clamp(DistanceField.valueAt(outside), 0, 1), field.Texels[middle + x] / 255f, 0.015f);
        }
        Assert.Equal(-100 - DistanceField.Outside, field.Bottom);
    }
}
