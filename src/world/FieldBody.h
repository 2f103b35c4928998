// Completes the templates of characters, pets and items with what they need besides their interface: the points of the
// body, the sockets of the models, the collider and the sound. This happens automatically.
#pragma once

class Character;
class FieldItem;
class Pet;

class FieldBody {
public:
    // --- Each adds only what is missing (FieldBody.cpp)
    static void Fill(Character& character);
    static void Fill(FieldItem& item);
    static void Fill(Pet& pet);
};
