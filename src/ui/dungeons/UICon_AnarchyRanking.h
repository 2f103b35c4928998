// Who leads in the lawless zone.
#pragma once

#include "ui/framework/UICon.h"

class UICon_AnarchyRanking : public UICon {
public:
    void RefreshRanking();
};
