// The eight stones of a character: which ones it owns, which lie on its boards, and which board is in use.
#pragma once

namespace Server {

struct Hero;

void ClearBoards(Hero& hero); // at the sign-in, since the client places its stones again by itself

} // namespace Server
