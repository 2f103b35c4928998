// Which eight stones a character holds, which of them lie on the boards, and which board counts.
#pragma once

namespace Server {

class Session;
struct Hero;

void TellEightStones(Session& session); // what comes once the character is in a map counts as new
void ClearBoards(Hero& hero);           // a client that begins with this character knows of none

} // namespace Server
