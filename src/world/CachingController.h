// Deletes what an old client has left in the cache.
#pragma once

#include "engine/Component.h"

class CachingController : public Component {
public:
    CachingController() : Component(Steps::None) {}

protected:
    void Created() override; // (CachingController.cpp)
};
