// What other parts of the server ask about tablets.
#pragma once

namespace Server {

struct Hero;

int MountOf(Hero& hero); // the tablet in the first place; 0 without one

} // namespace Server
