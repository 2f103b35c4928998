// The marks of the minimap.
#pragma once

#include "engine/Component.h"

class Character;

class MiniMap : public Component {
public:
    void RemoveCharacter(const Ref<Character>& character);
};
