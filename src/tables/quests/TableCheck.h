// Looks through the tables for what leads nowhere: quests that reward missing items, skills without upgrades, shops
// that sell what nobody knows. For those who write the tables; the game itself never asks. All tables must have been
// read.
#pragma once

#include "engine/Containers.h"

class TableCheck {
public:
    static List<std::string> Run(); // a line for each finding
};
