// What the template of a character holds besides its interface: the points of its body, the sockets of its models, its
// collider and its sound. Templates get it by themselves.
#pragma once

#include "engine/Ref.h"

class Character;

class FieldBody {
public:
    static void Fill(Character& character); // only what is missing (FieldBody.cpp)
};
