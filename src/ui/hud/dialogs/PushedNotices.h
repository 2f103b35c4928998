// Small windows with a title and a text that the server or the game sends.
#pragma once

#include "ui/framework/UICon.h"

class Text;

class PushedNotice : public UICon {
public:
    void PushOpen(const std::string& strTitle, const std::string& strContent);

    Ref<Text> Text_Title, Text_Content;
};
// A short notice. Its button opens the whole text.
class UICon_Confirm_Push : public PushedNotice {
public:
    void ClickConfirm();

    std::string _strBody; // what follows the short notice in the whole text
};
// Asks the player to begin the damage dungeon. The window stays open until the server has answered.
class UICon_Confirm_DPSDungeonStart : public PushedNotice {
public:
    void ClickConfirm();
    void EscapeClose() {}
};
