// The popup about a player who was pressed in the field: who he is, and whisper, party, friend, alert and block. It
// stays open, and its buttons change with the server's answers.
#pragma once

#include "ui/framework/DialogWindow.h"

class Image;
class PC;
class Skeleton;
class Text;

class UICon_Confirm_CharSelect : public DialogWindow {
public:
    using UICon::Open;
    void Open(uint32_t Uniqe); // the id in the field; closes when no player has it
    void SetButtonText();      // updates the buttons, and the line that says what he is to the player, such as a friend
    void ClickWisper();
    void ClickInvite();
    void ClickFriend();
    void ClickWatch();
    void ClickBlock();

    Ref<Text> Text_CharName, Text_MunPaName, Text_PkGrade;
    Ref<Image> Image_PkGrade;
    Ref<Image> Image_JobImage;
    Ref<Skeleton> Spine_Player;                      // dressed like the player
    Ref<Image> Image_MunPaImage, Image_MunPaImageBg; // the clan's mark and its border
    Ref<Text> Text_Whisper, Text_Party, Text_Friend, Text_Alert, Text_Block;

    uint32_t _ui32_Unique = 0;
    std::string _Name;

private:
    void ShowClan(const PC& player);
    std::string standing; // his standing among villains and heroes, with what it does
};
