// The popup about a player who was pressed in the field: who he is, and what can be done with him. It stays open, and
// its buttons change with the server's answers.
#pragma once

#include "ui/framework/DialogWindow.h"
#include "ui/social/PlayerActions.h"

class Image;
class PC;
class Skeleton;
class Text;

class UICon_Confirm_CharSelect : public DialogWindow, public PlayerActions {
public:
    using UICon::Open;
    void Open(uint32_t Uniqe); // the id in the field; closes when no player has it
    void SetButtonText();      // updates whatever depends on what he is to the player, such as a friend
    // The layout calls three of the buttons by these names.
    void ClickWisper() { ClickWhisper(); }
    void ClickInvite() { ClickParty(); }
    void ClickWatch() { ClickAlert(); }

    Ref<Text> Text_CharName, Text_MunPaName, Text_PkGrade;
    Ref<Image> Image_PkGrade;
    Ref<Image> Image_JobImage;
    Ref<Skeleton> Spine_Player;                      // dressed like the player
    Ref<Image> Image_MunPaImage, Image_MunPaImageBg; // the clan's mark and its border

private:
    void ShowClan(const PC& player);
    void ShowWhoHeIs();   // the line with his standing, and with what he is to the player
    std::string standing; // his standing among villains and heroes, with what it does
};
