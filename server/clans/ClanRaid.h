// The raids that clans call, and the dungeons that they open, as the places themselves need them (dungeons/).
#pragma once

namespace Server {

class GameServer;
class Session;
struct Hero;

// returns why he can't go in, or SUCCESS
int ReasonAgainstClanDungeon(GameServer& server, const Hero& hero, int dungeon);
int SecondsOfRaid(const GameServer& server, const Hero& hero); // how long the raid still lasts that he fights
void TellRaid(GameServer& server, Session& session);  // tells a player who comes into a raid how long he can stay
bool EarnsRaid(GameServer& server, const Hero& hero); // whether he has given his clan enough to get a raid's rewards
void WinRaid(GameServer& server, Session& session);   // gives him the reward; he can't fight the same called raid again

} // namespace Server
