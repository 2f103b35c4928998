// The marks of the minimap.
#pragma once

#include "engine/Component.h"

class Character;

class MiniMap : public Component {
public:
    void RemoveCharacter(const Ref<Character>& character);
    void RefleshCharacter(const Ref<Character>& character); // its mark changes colour
};
