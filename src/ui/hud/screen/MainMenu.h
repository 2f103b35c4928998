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
    void UIOpenIndex(int index); // the next window opens on that page
    void UIOpen(int uicon);      // asks the server for most of them
    void UIOpen(enum_UICon uicon) { UIOpen(static_cast<int>(uicon)); }
    bool MayOpen(enum_UICon uicon);         // tells the player why not
    void ReceiveUIOpen(int uicon);          // the server allows it: it opens
    void UIOpen_CallBack(enum_UICon uicon); // it has opened: what it shows first
    void SetSkillText();

    Ref<SceneObject> MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton,
        GyeongmaekObject, RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp;
    List<Ref<SceneObject>> _OffMenuBtn; // not for testers
    Ref<Text> Menu_Skill;
    List<enum_UICon> _List_enum; // stay open when the menu closes the rest

private:
    static constexpr int UsualPage = -1;
    struct Wish {
        int Window = 0, Page = UsualPage;
    };
    int iOpenIndex = UsualPage; // of the next window
    Wish asked;                 // what the server was asked for
};
