// What the templates of characters, pets and items hold besides their interface: the points of the body, the sockets
// of the models, the collider and the sound. Templates get it by themselves.
#pragma once

class Character;
class FieldItem;
class Pet;

class FieldBody {
public:
    // --- Only what is missing (FieldBody.cpp)
    static void Fill(Character& character);
    static void Fill(FieldItem& item);
    static void Fill(Pet& pet);
};
