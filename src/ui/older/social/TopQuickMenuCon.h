// The menu for another player on the older main screen: friendship, party, blocking, whispering, and alliances between
// clans.
#pragma once

#include "engine/Component.h"

class Image;
class PC;
class Text;

class TopQuickMenuCon : public Component {
public:
    void SetTopQuickMenu(const Ref<PC>& target); // target: the player whom the menu is for
    void SetBlockUser();                         // sets the caption of the button that blocks or unblocks him
    void SetParty();                             // the same for the button that invites him, or asks to join him

    // --- Buttons
    void ClickAlliance(); // proposes an alliance to his clan; today's content never shows the button, see CanAlly
    void ClickFriend();
    void ClickParty();
    void ClickBlock();
    void ClickWhisper();
    void ClickInfo(); // only tells that this isn't available yet

    Ref<SceneObject> Image_MunpaBg, Button_Type2_Quick_Alliance, Button_Type2_Quick_Party;
    Ref<Image> Image_MunpaIcon, Image_Party;
    Ref<Text> Text_NickName, Text_NoMunPaNickName, Text_MunpaName, Text_Block, Text_Party;
    Ref<PC> clickable;      // that player
    float fRefreshTime = 0; // real time; until then the player can't ask for another alliance

    TopQuickMenuCon() : Component(Steps::None) {}

private:
    bool CanAlly() const; // both players lead a clan, and they are at the place where alliances are made
};
