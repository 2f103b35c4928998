// The eight stones of a character: which ones it owns, which lie on its boards, and which board is in use.
#pragma once

namespace Server {

class Session;
struct Hero;

// Call it before the character is in a map: the client marks stones that come later as new.
void TellEightStones(Session& session);
void ClearBoards(Hero& hero); // at the sign-in, since the client places its stones again by itself

} // namespace Server
