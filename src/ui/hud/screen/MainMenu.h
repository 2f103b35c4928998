// The main menu, and the functions that open a window for the player.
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
    void UIOpenIndex(int index); // the next window opens with that page
    void UIOpen(int uicon);      // opens a window (an enum_UICon); for most of them the server is asked first
    void UIOpen(enum_UICon uicon) { UIOpen(static_cast<int>(uicon)); }
    bool MayOpen(enum_UICon uicon);         // if the window can't be opened, a message says why
    void ReceiveUIOpen(int uicon);          // opens the window; called when the server allows it
    void UIOpen_CallBack(enum_UICon uicon); // called when a window has opened: chooses what it shows first
    void SetSkillText();

    Ref<SceneObject> MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton,
        GyeongmaekObject, RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp;
    List<Ref<SceneObject>> _OffMenuBtn; // the cash shop and the season pass, which can be hidden
    Ref<Text> Menu_Skill;
    List<enum_UICon> _List_enum; // windows that stay open when the menu is pressed

private:
    static constexpr int UsualPage = -1;
    struct Wish {
        int Window = 0, Page = UsualPage;
    };
    int iOpenIndex = UsualPage; // the page that the next window opens with
    Wish asked;                 // the window that the server has been asked for, and its page
};
