// The number by which clans are known at all castles, on their maps and at stations. Invented clans that players can
// join have another one as their Clan::Unique, so a banner never stands in its place: castles/Siege.h finds the clan
// with a banner, and says by which number a client knows it.
#pragma once

#include <cstdint>

namespace Server {

enum class ClanBanner : uint32_t { None = 0 };
constexpr uint32_t NumberOf(ClanBanner banner) { // as messages have it
    return static_cast<uint32_t>(banner);
}

} // namespace Server
