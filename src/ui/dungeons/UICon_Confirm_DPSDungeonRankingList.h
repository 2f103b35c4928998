// Who did most damage.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_DPSDungeonRankingList : public UICon {
public:
};
