/*
 * Finds the trade of a townsperson by a word in the name of a picture or model. Of() returns a
 * pointer into a constant table, which stays valid and has no owner to free it. Row() turns such a
 * pointer into a number and At() turns it back, so a trade can be passed on as a plain integer.
 */
#include "art/Townspeople.h"

#include "art/sprites/SpriteArt_Parts.h"

// What a row leaves out has the defaults of KnownTrade, such as a shaven face. Inserting a row
// shifts the numbers of those after it.
static constexpr KnownTrade trades[]{
    {.Word = "elder", .Is = Trade::Elder, .Robe = 0xE2DCCB, .Hair = 0xE6E2DA, .Beard = 26},
    {.Word = "hunjang", .Is = Trade::Teacher, .Robe = 0x6F8F9E, .Hair = 0x8A8682, .Beard = 14},
    {.Word = "hoonjang", .Is = Trade::Teacher, .Robe = 0x6F8F9E, .Hair = 0x8A8682, .Beard = 14},
    {.Word = "guard", .Is = Trade::Guard, .Robe = 0x2B4A7A, .Hair = 0x1D1712},
    {.Word = "gangyun", .Is = Trade::Warrior, .Robe = 0x3E4652, .Hair = 0x1D1712},
    {.Word = "woodcutter", .Is = Trade::Woodcutter, .Robe = 0xE4D8C6, .Hair = 0x1D1712, .Band = 0x3E78B8},
    {.Word = "smith", .Is = Trade::Smith, .Robe = 0x7A4A30, .Hair = 0x241B18, .Beard = 3},
    {.Word = "innkeeper", .Is = Trade::Innkeeper, .Robe = 0x7E3F72, .Hair = 0x2B1D14, .Beard = KnownTrade::Moustache},
    {.Word = "herbalist", .Is = Trade::Herbalist, .IsWoman = true, .Robe = 0xC4923E, .Hair = 0x6E4226},
    {.Word = "granny", .Is = Trade::Granny, .IsWoman = true, .Robe = 0x8C7A5A, .Hair = 0xD6D1C8},
    {.Word = "shaman", .Is = Trade::Shaman, .IsWoman = true, .Robe = 0xB03A34, .Hair = 0x1D1712},
    {.Word = "peddler", .Is = Trade::Peddler, .Robe = 0x2F6A6A, .Hair = 0x3A2820, .Beard = 3},
    {.Word = "salter", .Is = Trade::Peddler, .Robe = 0xDCD8CC, .Hair = 0x3A2820, .Beard = 12},
    {.Word = "potter", .Is = Trade::Peddler, .Robe = 0x8A5A34, .Hair = 0x241B18},
    {.Word = "sandalman", .Is = Trade::Peddler, .Robe = 0xC8742C, .Hair = 0x8E4A1E, .Beard = 22, .IsBarefoot = true},
    {.Word = "trainer", .Is = Trade::Trainer, .Robe = 0xB89A68, .Hair = 0x9A948C, .Beard = 20},
    {.Word = "envoy", .Is = Trade::Envoy, .Robe = 0x8E2A34, .Hair = 0x1D1712, .Beard = KnownTrade::Moustache}};

const KnownTrade* KnownTrade::Of(const SpriteName& name) {
    // The first row that fits wins, so a word that contains another one must stand before it.
    for (const KnownTrade& trade : trades)
        if (name.Has(trade.Word)) return &trade;
    return nullptr;
}
const KnownTrade* KnownTrade::At(int row) {
    return row >= 0 && row < std::ssize(trades) ? &trades[row] : nullptr;
}
// Works only for entries of the table itself, not for copies, because it measures the distance
// from the first row.
int KnownTrade::Row() const {
    return static_cast<int>(this - trades);
}
