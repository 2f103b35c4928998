#include "protocol/PackedValues.h"

#include "protocol/enums/Network.h"

uint32_t PackedValues::ApartDetail(uint32_t detail, detailApart part) {
    auto bits = [&](int first, int count) { return detail >> first & ((1u << count) - 1); };
    switch (part) {
    case detailApart::dir: return bits(0, 4);
    case detailApart::appearType: return bits(4, 4);
    case detailApart::atkSpeed: return bits(8, 9);
    case detailApart::deadOrAlive: return bits(17, 1);
    case detailApart::disappearTime: return bits(18, 8);
    case detailApart::atkFirst: return bits(26, 1);
    case detailApart::ourside: return bits(30, 1);
    case detailApart::CastleOutSide: return bits(31, 1);
    default: return 0; // the teams of the world server travel elsewhere
    }
}
