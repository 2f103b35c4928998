// The button that leads to what levels have opened, one window after the other.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;

class ContentOffers {
public:
    void OfferContent(int uicon); // adds a window (an enum_UICon), after those that wait already
    void ClickOpenContent();

    Ref<SceneObject> _Button_LevelContent;
    List<int> _Queue_OpenContent; // the next one first
};
