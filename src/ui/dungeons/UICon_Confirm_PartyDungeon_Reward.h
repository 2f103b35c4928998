// Shown after the victory in a party dungeon, until everybody has to leave: the slain boss, and what each set of
// rewards contains.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;

class UICon_Confirm_PartyDungeon_Reward : public Component {
public:
    void Show(int dungeon, int difficulty, int seconds); // seconds: the time until everybody has to leave
    void NextSecond();

    Ref<Text> Text_BossName, Text_Difficulty, Text_RemainTime;
    List<Ref<SceneObject>> Image_IconBg; // the slot of each icon
    List<Ref<ItemIcon_New>> ItemIcon;

    UICon_Confirm_PartyDungeon_Reward() : Component(Steps::None) {}

private:
    int left = 0;
};
