// Developers try the chat here: they get useful items, see the settings of the filter, and try the link beside the
// field.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ChatTests : public Component {
public:
    void GetItem(); // gives each item of the list RepeatTime times; the server does this for operators only
    void Test_RequestUserBlockList();
    void OnOffHyperRinkObj_Test(); // shows and hides the link
    void ShowCurSetting();         // writes the settings into the log
    void OptionConfirm();          // lets the older chat show only four channels, whatever its player has chosen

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
