namespace Quorvane.Practice;

/// <summary>Something from somebody, with a line from them.</summary>
public sealed record Gift(Stack stack, Text line)
{
    /// <summary>For whoever is new in the village.</summary>
    public static readonly Gift[] welcome =
    [
        new(new(Items.Capsule, 2), new("Đi xa thì mở ống này. Già làng", "Open one when the road is long. The elder", "Buka satu kalau jalannya jauh. Tetua desa")),
        new(new(Items.LakeWindStone, 3), new("Đem áo lại lò cho tôi xem nào! Thợ rèn", "Bring me a jacket to work on! The smith", "Bawakan baju untuk kutempa! Pandai besi")),
        new(new(Items.RiceBall, 4), new("Ăn đi rồi hãy đánh nhau. Bà giữ kho", "Eat first, fight later. The storekeeper", "Makan dulu, baru berkelahi. Penjaga gudang")),
    ];
}
