// Which soul fires the player has switched on. PlayData::_SoulFireDetail has a bit for each; soul fires are numbered
// from 1.
#pragma once

namespace SoulFires {
constexpr int Bit(int fire) {
    return 1 << (fire - 1);
}
constexpr bool IsOn(int detail, int fire) {
    return (detail & Bit(fire)) != 0;
}
constexpr int Switched(int detail, int fire) {
    return detail ^ Bit(fire);
}
} // namespace SoulFires
