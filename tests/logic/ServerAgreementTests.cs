/// <summary>Hashes, picks and rolls that the server repeats.</summary>
public class ServerAgreementTests
{
    [Fact]
    public void Hashes_are_the_same_everywhere()
    {
        // Literal numbers pin the algorithm itself: if HashUtil changes, this fails even though
        // two calls in one process would still agree.
        Assert.Equal([143141211, 1423332704, -971249000], new[] { HashUtil.GetHashCode(1), HashUtil.GetHashCode(1, 2), HashUtil.GetHashCode(0) });
        // A text counts up to its first zero character, so "abc\0d" hashes like "abc", and an
        // empty text gives 0.
        Assert.Equal([1099313834, 1099313834, 0], new[] { HashUtil.GetHashCode("abc"), HashUtil.GetHashCode("abc\0d"), HashUtil.GetHashCode("") });
        Assert.Equal(HashUtil.GetHashCode("00000000-0000-0000-0000-0000000000aB".ToLower()), HashUtil.GetHashCode(new Guid("00000000-0000-0000-0000-0000000000AB")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Ä long text, long text, long text")]
    public void Compressed_texts_come_back(string text) => Assert.Equal(text, CompressionUtils.DecompressString(CompressionUtils.CompressString(text)));

    [Fact]
    public void A_text_cannot_ask_for_all_memory()
    {
        var packed = Convert.FromBase64String(CompressionUtils.CompressString("text"));
        // The fourth byte belongs to the size written ahead of the data. Raised to 0x7f it claims
        // far more than four letters, which must be refused with InvalidDataException.
        packed[3] = 0x7f;
        Assert.Throws<InvalidDataException>(() => CompressionUtils.DecompressString(Convert.ToBase64String(packed)));
    }

    [Fact]
    public void Weighted_picks_pass_over_what_weighs_nothing()
    {
        List<KeyValuePair<char, int>> weights = [new('A', 0), new('B', 3), new('C', 2)];
        // The weights add up to 5: rolls 0 to 2 fall to B, 3 and 4 to C, and A has no roll of its
        // own.
        Assert.Equal("BBBCC", string.Concat(Enumerable.Range(0, 5).Select(roll => LangUtil.GetKeyFromListWithWeights(weights, new Fixed(roll)))));
        Assert.Equal(new('C', 2), LangUtil.GetKeyFromListWithWeights(weights, 14));
        // The number returned beside the key is its position in the list, not its weight: B weighs
        // 3 but stands at 1.
        Assert.Equal(new('B', 1), LangUtil.GetKeyFromListWithWeights(weights, -4));
        Assert.Equal(new('\0', -1), LangUtil.GetKeyFromListWithWeights(new List<KeyValuePair<char, int>>(), 3));
    }

    [Fact]
    public void A_shuffle_draws_once_for_each_place_but_the_last()
    {
        var ranges = new Fixed(0);
        var items = new[] { 'a', 'b', 'c', 'd', 'e' };
        // The draw is always 0, so each place from the last down to the second swaps with the
        // first: ebcda, dbcea, cbdea, bcdea.
        Assert.Equal("bcdea", string.Concat(LangUtil.Shuffle(items, ranges)));
        Assert.Equal([5, 4, 3, 2], ranges.Ends);
        // A negative number counts by its size: 7 % 3 = 1, whereas wrapping upwards would give 2.
        Assert.Equal(1, LangUtil.GetRandomValueFromList([0, 1, 2], -7));
    }

    [Fact]
    public void Rolls_draw_only_when_they_must()
    {
        var rolls = new Fixed(99);
        Assert.Equal((true, false, false), (MathUtil.Proc0100(100, rolls), MathUtil.Proc0100(0, rolls), MathUtil.Proc0100(50, rolls, 3)));
        Assert.Equal(4, rolls.Ends.Count);

        rolls = new Fixed(500);
        int[] chances = [10000, 0, 500, 501];
        MathUtil.MultiProc(chances, rolls);
        Assert.Equal([1, 0, 1, 1], chances);
        // MultiProc overwrites the chances with 1 or 0. After a first draw up to 10000, the ranges
        // end at 10001 minus the chance: 10001 for 0, 9501 for 500, 9500 for 501. The certain
        // entry adds none.
        Assert.Equal([10000, 10001, 9501, 9500], rolls.Ends);
    }

    /// <summary>Always draws the same number and notes the ranges.</summary>
    sealed class Fixed(int number) : IRandom
    {
        public List<int> Ends { get; } = [];
        public uint GetSeed() => 0;
        public float Range(float min, float max) => throw new NotSupportedException();

        public int Range(int min, int max)
        {
            Ends.Add(max);
            return number;
        }
    }
}
