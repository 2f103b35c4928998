// Moving a character to another server, which players buy in the cash shop.
#pragma once

namespace Server {

class GameServer;
class Session;

// Whether the character can move to that server: there must be a free place, and no reason to stay, such as a clan.
bool MayMoveTo(GameServer& server, const Session& session, int number);

} // namespace Server
