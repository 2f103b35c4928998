// Asks the player whether quests should go on automatically.
#pragma once

#include "ui/framework/UICon.h"

class UICon_AutoQuest_Notify : public UICon {
public:
    void ClickAccept();
};
