// How much damage a hero's shield can still take in his place. The shield comes with a buff and ends with it.
#pragma once

namespace Server {

struct Shield {
    int Left = 0;
};

} // namespace Server
