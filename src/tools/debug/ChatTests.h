// What developers want of the chat: things for the bag, what the filter shows, and the link beside the field.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ChatTests : public Component {
public:
    void GetItem(); // all of the list, so often; the server gives them to operators only
    void Test_RequestUserBlockList();
    void OnOffHyperRinkObj_Test(); // by turns
    void ShowCurSetting();         // in the log
    void OptionConfirm();          // the older chat shows its usual channels again

    struct EasyGetItem {
        int itemindex = 0, item_Count = 1;
    };
    enum Useful : int { SmallPotion = 2001, Potion = 2002, WayHome = 2062, EnhancingStone = 3901 };
    List<EasyGetItem> Lst_easyGetItems{{SmallPotion, 50}, {Potion, 50}, {WayHome, 5}, {EnhancingStone, 20}};
    int RepeatTime = 1;

    ChatTests() : Component(Steps::None) {}

private:
    bool Test_IsOn = true;
};
