// Warps the player to the home of a monster in the book, after a question about the price. If the monster lives in a
// dungeon and the player is there, it leads him to the monster; otherwise it opens the window of dungeons.
#pragma once

#include "engine/Component.h"

class _TextData_MonsterDogamInfo;
class _TextData_SeasonMonsterDogam;
class _TextData_WarpInfo;

class Control_BookWarp : public Component {
public:
    // Begins the way to the monster: asks about the price at once, or does what a dungeon needs.
    void WarpSetting(int monsterIndex); // the monster's index in the monster book
    void WarpSetting(const _TextData_SeasonMonsterDogam& row);
    void ClickWarp();                   // asks again about the price of the same way, and warps if the player agrees
    void ConfirmRecive(bool confirmed); // his answer
    static bool LivesInDungeon(const _TextData_MonsterDogamInfo& monster);
    static void OpenDungeon(int dungeon); // opens the window of dungeons at this dungeon

    Control_BookWarp() : Component(Steps::None) {}

private:
    void Begin(int iNpcQuickIndex);                        // the index of a place in the table of warps
    const _TextData_WarpInfo* textData_WarpInfo = nullptr; // the place to which the player wants to go
};
