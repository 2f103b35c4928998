// The dark screen that saves the battery.
#pragma once

#include "engine/Component.h"

class MapInfo;

class SaveModeCon : public Component {
public:
    void SetDie(); // the own character has died
    void SetExp(); // shows what was gained
    void GetItem(int index, bool boundType);
    void SetMapName(const std::shared_ptr<MapInfo>& map);

    float earnExp = 0; // since it is dark
};
