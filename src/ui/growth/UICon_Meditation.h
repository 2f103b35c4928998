// The meditation.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Meditation : public UICon {
public:
    void MeditationTryResult(); // it went well
    void MeditationFailResult();
};
