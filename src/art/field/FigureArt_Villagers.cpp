// Townspeople of the field, who look like their portraits.
#include "art/Townspeople.h"
#include "art/field/FigureArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"

namespace {
using Place = Puppet::Place;
constexpr int FirstOfTrades = 100; // their looks are variants of a person
const KnownTrade* TradeOf(const FigureLook& look) {
    return look.Variant < FirstOfTrades ? nullptr : KnownTrade::Of(static_cast<Trade>(look.Variant - FirstOfTrades));
}
void BuildBeard(Puppet& puppet, const Color& hair, float up, float length) {
    puppet.Limb({11, up - 9, 0}, {12.5f, up - 11 - length, 0}, 6, 2.2f, hair, 12);
    for (float side : {1.f, -1.f})
        puppet.Cord({{16, up - 6, 0.8f * side}, {15, up - 7, 5 * side}, {13, up - 10, 6 * side}}, 1.9f, hair, 14);
}
} // namespace

std::optional<FigureLook> VillagerNamed(std::string_view name) {
    const KnownTrade* trade = KnownTrade::Of(SpriteName(name));
    if (!trade) return {};
    FigureLook look;
    look.IsWoman = trade->IsWoman;
    look.Variant = FirstOfTrades + static_cast<int>(trade->Is);
    look.Robe = Hex(trade->Robe);
    look.Trim = Hex(trade->Is == Trade::Guard ? 0xB5392B : 0xE0BC66);
    return look;
}

std::optional<Color> VillagersHair(const FigureLook& look) {
    const KnownTrade* trade = TradeOf(look);
    return trade ? std::optional(Hex(trade->Hair)) : std::nullopt;
}

bool BuildVillagersHead(Puppet& puppet, const FigureLook& look, float up) {
    const KnownTrade* trade = TradeOf(look);
    if (!trade) return false;
    const Color hair = Hex(trade->Hair), black = Hex(0x34313A), white = Hex(0xF2E9D4), red = Hex(0xB5392B);
    const Place knot(-3, up + 18, 0);
    switch (trade->Is) {
    case Trade::Elder:
    case Trade::Innkeeper: // the gentry's hat; the innkeeper's hangs on amber
        puppet.Disc({0, up + 10, 0}, 23, black);
        puppet.Cone({0, up + 27, 0}, {0, up + 12, 0}, 8, 10, black, 14);
        if (trade->Is == Trade::Elder) BuildBeard(puppet, hair, up, 15);
        if (trade->Is == Trade::Innkeeper)
            for (float side : {1.f, -1.f})
                for (float down : {0.f, 5.f, 10.f}) puppet.Ball({9, up + 4 - down, 11 * side}, 1.7f, Hex(0xE8A23A), 14);
        break;
    case Trade::Teacher: // with three peaks
        puppet.Limb({0, up + 9, 0}, {0, up + 14, 0}, 15, 13, black, 14);
        for (float side : {-9.f, 0.f, 9.f})
            puppet.Limb({0, up + 14, side}, {0, up + (side == 0 ? 29.f : 23.f), side * 1.2f}, 6, 1.6f, black, 15);
        BuildBeard(puppet, hair, up, 8);
        break;
    case Trade::Guard: // felt, with a red tassel
        puppet.Disc({0, up + 9, 0}, 20, black);
        puppet.Limb({0, up + 11, 0}, {0, up + 18, 0}, 10, 8, black, 14);
        puppet.Limb({0, up + 24, 0}, {-8, up + 16, 0}, 2.6f, 3.6f, red, 18);
        break;
    case Trade::Smith:
        puppet.Ball(knot, 5.2f, hair, 2);
        puppet.Band({0, up + 7, 0}, 14.6f, 4, white, 18);
        puppet.Limb({-13, up + 8, 4}, {-19, up + 2, 7}, 2, 3, white, 4);
        BuildBeard(puppet, hair, up, 2);
        break;
    case Trade::Herbalist: // a cloth round the hair, and a leaf behind it
        puppet.Limb({-2, up + 7, 0}, {-4, up + 13, 0}, 15.4f, 11, white, 12);
        puppet.Limb({-2, up + 13, 12}, {-4, up + 22, 15}, 3.4f, 0.8f, Hex(0x5E9C42), 14);
        puppet.Limb({-11, up, 0}, {-14, up - 24, 0}, 6.4f, 3.2f, hair, -2);
        break;
    case Trade::Granny: // her knot with its pin
        puppet.Ball({-14, up - 5, 0}, 6.4f, hair, 2);
        puppet.Cord({{-15, up - 4, -11}, {-15, up - 4, 11}}, 2, Hex(0xC9D2D6), 6);
        break;
    case Trade::Shaman: // a white hood with a flower
        puppet.Cone({-1, up + 33, 0}, {-1, up + 6, 0}, 1.5f, 16.5f, white, 14);
        puppet.Ball({9, up + 16, 0}, 4, red, 24);
        puppet.Ball({11.5f, up + 16, 0}, 1.6f, Hex(0xF6D66A), 26);
        puppet.Limb({-11, up, 0}, {-14, up - 26, 0}, 7, 3.5f, hair, -2);
        break;
    default: break;
    }
    return true;
}
