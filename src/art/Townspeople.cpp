#include "art/Townspeople.h"

#include "art/sprites/SpriteArt_Parts.h"

static constexpr KnownTrade trades[]{
    {"elder", Trade::Elder, false, 0xE2DCCB, 0xE6E2DA, 26},
    {"hunjang", Trade::Teacher, false, 0x6F8F9E, 0x8A8682, 14},
    {"hoonjang", Trade::Teacher, false, 0x6F8F9E, 0x8A8682, 14},
    {"guard", Trade::Guard, false, 0x2B4A7A, 0x1D1712},
    {"gangyun", Trade::Warrior, false, 0x3E4652, 0x1D1712},
    {"righteous", Trade::Warrior, false, 0xB8CCE0, 0x1D1712},
    {"unbound", Trade::Trainer, false, 0x6A1A22, 0x1D1712, 20},
    {"woodcutter", Trade::Woodcutter, false, 0xE4D8C6, 0x1D1712, KnownTrade::Shaven, false, 0x3E78B8},
    {"smith", Trade::Smith, false, 0x7A4A30, 0x241B18, 3},
    {"innkeeper", Trade::Innkeeper, false, 0x7E3F72, 0x2B1D14, KnownTrade::Moustache},
    {"herbalist", Trade::Herbalist, true, 0xC4923E, 0x6E4226},
    {"granny", Trade::Granny, true, 0x8C7A5A, 0xD6D1C8},
    {"shaman", Trade::Shaman, true, 0xB03A34, 0x1D1712},
    {"peddler", Trade::Peddler, false, 0x2F6A6A, 0x3A2820, 3},
    {"salter", Trade::Peddler, false, 0xDCD8CC, 0x3A2820, 12},
    {"potter", Trade::Peddler, false, 0x8A5A34, 0x241B18},
    {"sandalman", Trade::Peddler, false, 0xC8742C, 0x8E4A1E, 22, true},
    {"trainer", Trade::Trainer, false, 0xB89A68, 0x9A948C, 20},
    {"envoy", Trade::Envoy, false, 0x8E2A34, 0x1D1712, KnownTrade::Moustache}};

const KnownTrade* KnownTrade::Of(const SpriteName& name) {
    for (const KnownTrade& trade : trades)
        if (name.Has(trade.Word)) return &trade;
    return nullptr;
}
const KnownTrade* KnownTrade::At(int row) {
    return row >= 0 && row < std::ssize(trades) ? &trades[row] : nullptr;
}
int KnownTrade::Row() const {
    return static_cast<int>(this - trades);
}
