// Searches all tables for mistakes: quests that reward missing items, skills without upgrades, shops that sell unknown
// goods. It helps those who write the tables; the game itself doesn't use it. All tables must have been read before.
#pragma once

#include "engine/Containers.h"

class TableCheck {
public:
    static List<std::string> Run(); // one line for each mistake
};
