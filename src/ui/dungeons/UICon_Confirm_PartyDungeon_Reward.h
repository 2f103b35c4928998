// A party dungeon is won, and everybody leaves in a moment: whom they have slain, and what each set of rewards holds.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;

class UICon_Confirm_PartyDungeon_Reward : public Component {
public:
    void Show(int dungeon, int difficulty, int seconds); // until all must leave
    void NextSecond();

    Ref<Text> Text_BossName, Text_Difficulty, Text_RemainTime;
    List<Ref<SceneObject>> Image_IconBg; // a slot for each icon
    List<Ref<ItemIcon_New>> ItemIcon;

    UICon_Confirm_PartyDungeon_Reward() : Component(Steps::None) {}

private:
    int left = 0;
};
