// The menu, and the way to all windows.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class SceneObject;
class SuhoIcon;
class Text;

class MainMenu : public ScreenPart {
public:
    void Click_MainMenu();
    void MenuActive(bool bOn);
    void UIOpenIndex(int index); // the next window opens on that one of its pages
    void UIOpen(int uicon);      // asks the server for most of them
    void UIOpen(enum_UICon uicon) { UIOpen(static_cast<int>(uicon)); }
    bool MayOpen(enum_UICon uicon); // tells the player why not
    void ReceiveUIOpen(int uicon);
    void UIOpen_CallBack(enum_UICon uicon);
    void SetSkillText();

    Ref<SceneObject> MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton,
        _Button_LevelContent, GyeongmaekObject, RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp;
    List<Ref<SceneObject>> _OffMenuBtn; // not for testers
    Ref<Text> Menu_Skill;
    List<enum_UICon> _List_enum;  // stay open when the menu closes the rest
    List<int> _Queue_OpenContent; // windows that a new level has unlocked

private:
    int iOpenIndex = -1;              // the page for the next window; -1 the usual one
    std::pair<int, int> asked{0, -1}; // the window that the server was asked for, and its page
};
