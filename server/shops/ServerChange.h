// Moving a character to another server, which players buy in the cash shop.
#pragma once

namespace Server {

class GameServer;
class Session;

// Whether the character can move to that server: it must be open and have a free place for him, and there must be no
// reason to stay, such as a clan.
bool MayMoveTo(GameServer& server, const Session& session, int number);

} // namespace Server
