// What a hero's shield still takes in his place. A buff has brought it, and ends with it.
#pragma once

namespace Server {

struct Shield {
    int Left = 0;
};

} // namespace Server
