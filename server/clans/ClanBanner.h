// The number by which clans are known at all castles, on their maps and at stations, and who is behind it. Some clans
// are invented, and of these some have players as members. Those have another number as their Clan::Unique, so a banner
// never stands in its place.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

namespace Server {

class GameServer;
struct Clan;
struct Hero;
namespace Invented {
struct Clan;
}

enum class ClanBanner : uint32_t { None = 0 };
constexpr uint32_t NumberOf(ClanBanner banner) { // as messages have it
    return static_cast<uint32_t>(banner);
}

ClanBanner BannerOf(const Hero& hero); // that of his clan; None without one
// These find the clan with that banner, and are null when there is none. ClanWith: one that players can be in;
// PlayedClan: only if a player leads it; InventedClan: only if it is an invented one.
std::shared_ptr<Clan> ClanWith(const GameServer& server, ClanBanner banner);
std::shared_ptr<Clan> PlayedClan(const GameServer& server, ClanBanner banner);
const Invented::Clan* InventedClan(ClanBanner banner);
std::string NameOfClan(const GameServer& server, ClanBanner banner); // empty when there is no such clan
// The number of a clan as his client knows it: his own clan has its usual number there, not its banner.
uint32_t AsSeenBy(const Hero& hero, ClanBanner banner);

} // namespace Server
