namespace Quorvane.Practice;

/// <summary>Something from somebody, with a line from them.</summary>
public sealed record Gift(Stack stack, Text line)
{
    /// <summary>For whoever is new in the village.</summary>
    public static readonly Gift[] welcome =
    [
        new(new(Items.Capsule, 2), new("Già làng: đi xa thì mở ống này.", "The elder: open one when the road is long.", "Tetua desa: buka satu kalau jalannya jauh.")),
        new(new(Items.LakeWindStone, 3), new("Thợ rèn: đem áo lại lò cho chú xem nào!", "The smith: bring me a jacket to work on!", "Pandai besi: bawakan baju untuk kutempa!")),
        new(new(Items.RiceBall, 4), new("Bà giữ kho: ăn đi rồi hãy đánh nhau.", "The storehouse keeper: eat first, fight later.", "Penjaga gudang: makan dulu, baru berkelahi.")),
    ];
}
