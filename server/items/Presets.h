// Presets: sets of equipment, each with its quick slots, zodiac stones and pages of fortunes.
#pragma once

namespace Server {

class GameServer;
class Session;

bool IsOpen(Session& session, int set);
void UseSet(GameServer& server, Session& session, int set);

} // namespace Server
