// Presets: sets of equipment, each with its quick slots, zodiac stones and pages of fortunes.
#pragma once

namespace Server {

class GameServer;
class Session;

// `set` is the number of a preset, from 0 on.
bool HasPreset(Session& session, int set); // the third one must be bought first
// Why he can't change to it now, or SUCCESS. Both windows ask for a change with a request of their own.
int WhyNotUsePreset(const GameServer& server, Session& session, int set);
void UsePreset(GameServer& server, Session& session, int set); // changes to it, and tells the client

} // namespace Server
