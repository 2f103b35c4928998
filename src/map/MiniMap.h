// The marks of the minimap.
#pragma once

#include "engine/Component.h"

class Character;

class MiniMap : public Component {
public:
    void RefleshCharacter_All(bool bForce);
    void RemoveCharacter(const Ref<Character>& character);
    void RefleshCharacter(const Ref<Character>& character); // its mark changes colour
};
