// Asks before quests go on by themselves.
#pragma once

#include "ui/framework/UICon.h"

class UICon_AutoQuest_Notify : public UICon {
public:
    void ClickAccept();
};
