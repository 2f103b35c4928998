// The menu of the older main screen on another player: friendship, party, block, whisper, alliance of clans.
#pragma once

#include "engine/Component.h"

class Image;
class PC;
class Text;

class TopQuickMenuCon : public Component {
public:
    void SetTopQuickMenu(const Ref<PC>& target);
    void SetBlockUser(); // the caption of its button
    void SetParty();

    // --- Buttons
    void ClickAlliance();
    void ClickFriend();
    void ClickParty();
    void ClickBlock();
    void ClickWhisper();
    void ClickInfo(); // there is nothing to show yet

    Ref<SceneObject> Image_MunpaBg, Button_Type2_Quick_Alliance, Button_Type2_Quick_Party;
    Ref<Image> Image_MunpaIcon, Image_Party;
    Ref<Text> Text_NickName, Text_NoMunPaNickName, Text_MunpaName, Text_Block, Text_Party;
    Ref<PC> clickable;      // whom it is about
    float fRefreshTime = 0; // real time until which no alliance can be asked for again

    TopQuickMenuCon() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool CanAlly() const; // leaders of two clans, who meet where alliances are made
};
