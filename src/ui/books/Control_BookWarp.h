// Takes the player to where a monster of the book lives, after a question about the price. To those of dungeons it
// leads inside their dungeon; elsewhere it opens the window of dungeons.
#pragma once

#include "engine/Component.h"

class _TextData_MonsterDogamInfo;
class _TextData_SeasonMonsterDogam;
class _TextData_WarpInfo;

class Control_BookWarp : public Component {
public:
    void WarpSetting(int monsterIndex); // a row of the monster book
    void WarpSetting(const _TextData_SeasonMonsterDogam& row);
    void ClickWarp(); // asks about the price
    void ConfirmRecive(bool confirmed);
    static bool LivesInDungeon(const _TextData_MonsterDogamInfo& monster);
    static void OpenDungeon(int dungeon); // the window of dungeons at its page

    Control_BookWarp() : Component(Steps::None) {}

private:
    void Begin(int warp);
    const _TextData_WarpInfo* textData_WarpInfo = nullptr; // where it leads
    int iNpcQuickIndex = 0;                                // the number of that row, by which the server is asked
};
