// Which eight stones lie on the boards, and which board counts.
#pragma once

namespace Server {

struct Hero;

void ClearBoards(Hero& hero); // a client that begins with this character knows of none

} // namespace Server
