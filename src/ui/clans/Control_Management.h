// Settings of the clan: who may join, and how it introduces itself. The button for leaving the clan is here, too.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class InputField;
class Text;

class Control_Management : public UICon {
public:
    void Open() override;
    void ClickCheckMark(int tab); // tab: a value of ClanJoining
    void Modify_MunpaIntro();     // the confirm button: sends the settings that have changed
    void ClickManage();           // leaves or dissolves the clan, as the button on its page does

    void MethodResult();           // the server has accepted the new way of joining
    void MunpaIntroModifyResult(); // it has accepted the new introduction

    // One for each value of ClanJoining.
    List<Ref<Image>> Button_CheckMark;
    List<Ref<SceneObject>> Image_CheckMark;
    List<Ref<Text>> Text_CheckMark;
    Ref<InputField> InputField_Intro;
    Ref<Text> Text_ManageBtn, Text_ManageTitle, Text_ManageExplain;

private:
    void SetManage(); // shows the settings as the player has ticked them

    // How others can join, values of ClanJoining: what the player has ticked, and what was last sent to the server.
    int wanted = 0, asked = 0;
    std::string strTemp; // the introduction that was last sent to the server
};
