// Who held out longest against the waves.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_WaveDungeonRanking : public UICon {
public:
};
