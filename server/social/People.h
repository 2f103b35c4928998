// Whom a player means by a name or a number: the character of a player, or somebody whom nobody plays. Clans have such
// members, and players write to them and befriend them like anybody else.
#pragma once

#include <cstdint>
#include <memory>
#include <string_view>

namespace Server {

class GameServer;
struct Hero;

// Somebody on the asker's server, as the asker knows him; null when there is nobody. Whoever isn't played is made anew
// each time, so he keeps nothing of what he is given.
std::shared_ptr<Hero> SomebodyNamed(const GameServer& server, const Hero& asker, std::string_view name);
std::shared_ptr<Hero> SomebodyNumbered(const GameServer& server, const Hero& asker, uint32_t unique);
bool IsPlayed(const Hero& somebody);

} // namespace Server
