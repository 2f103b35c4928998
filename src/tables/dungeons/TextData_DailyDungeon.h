// The daily dungeon.
#pragma once

class TextData_DailyDungeon {
public:
    bool bDungeonClearCheck = false; // it was cleared; its reward is asked for after the next scene
};
