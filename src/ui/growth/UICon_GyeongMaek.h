// The meridians.
#pragma once

#include "ui/framework/UICon.h"

class UICon_GyeongMaek : public UICon {
public:
    void SetPrefab(); // shows the points of the chosen one
    void ReceiveGyeongMaekReset();
};
