// Who may join the clan, and how it introduces itself. The way out of the clan is here, too.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class InputField;
class Text;

class Control_Management : public UICon {
public:
    void Open() override;
    void ClickCheckMark(int tab); // a ClanJoining
    void Modify_MunpaIntro();     // the confirm button: sends what has changed
    void ClickManage();           // leaves the clan; its master dissolves it

    void MethodResult(); // the settings are changed
    void MunpaIntroModifyResult();

    List<Ref<Image>> Button_CheckMark;
    Ref<Image> Button_Manage;
    List<Ref<SceneObject>> Image_CheckMark;
    List<Ref<Text>> Text_CheckMark;
    Ref<InputField> InputField_Intro;
    Ref<Text> Text_ManageBtn, Text_ManageTitle, Text_ManageExplain;

private:
    void SetManage(); // shows what is wanted

    struct Joining { // as in MunpaInfoCon
        int Method = 0, Recruit = 0;
        bool operator==(const Joining&) const = default;
    };
    static Joining Present();
    Joining wanted, asked; // what is ticked, and what was sent last
    std::string strTemp;   // the introduction that was sent last
};
