// What the pools of the field copy: a player, an NPC, an item, a pet.
#pragma once

class GameMain;

class FieldTemplates {
public:
    // Gives each pool its template, and the registry of the field its pools. (FieldTemplates.cpp)
    static void Fill(GameMain& game);
};
