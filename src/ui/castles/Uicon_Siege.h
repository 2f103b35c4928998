// The window of the castle siege.
#pragma once

#include "ui/framework/UICon.h"

class Uicon_Siege : public UICon {
public:
    void TabClick(int iTabNum);
};
