// Plays the attempt to enhance an item.
#pragma once

#include "engine/Component.h"

class ItemUpgradeTry_New : public Component {};
