// The mount of a player who is drawn in parts.
#pragma once

#include "world/parts/PCPartSocket.h"

class PCHorseSocket : public PCPartSocket {
public:
    void ActivateLayer(const std::string& layerName, bool fade) override; // (PCHorseSocket.cpp)
};
