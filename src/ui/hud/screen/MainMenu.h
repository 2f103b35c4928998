// The main menu, and the functions that open a window for the player.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

#include <optional>
#include <string>
#include <string_view>

class Button;
class Image;
class SceneObject;
class SuhoIcon;
class Text;

// An entry of the menu that the world server doesn't have.
struct WorldDisableObjInfo {
    enum_UICon uicon{};
    Ref<Button> button;
    Ref<Image> image;
};

class MainMenu : public ScreenPart {
public:
    void Click_MainMenu();
    void MenuActive(bool bOn);
    static constexpr int UsualPage = -1;
    // Opens a window (an enum_UICon) with one of its pages. For most windows the server is asked first.
    void UIOpen(int uicon, int page = UsualPage);
    void UIOpen(enum_UICon uicon, int page = UsualPage) { UIOpen(static_cast<int>(uicon), page); }
    void UIOpenIndex(int index); // opens the mailbox with this page (a MailTab)
    // True if the window can't be opened now: the player is told why. In the battery-save mode all windows close
    // instead.
    bool Refuses(enum_UICon uicon);
    void ReceiveUIOpen(int uicon);          // opens the window; called when the server allows it
    void UIOpen_CallBack(enum_UICon uicon); // called when a window has opened: chooses what it shows first
    void SetSkillText();

    // --- What only the player's own server has, such as the mail
    static bool StaysBehind(enum_UICon uicon); // true if that window doesn't open where the player is now
    static constexpr Color GreyEntrance{0.6f, 0.6f, 0.6f, 1}; // of its icon in the menu there
    void WorldBlockSetting();                                 // finds the buttons of these windows in the menu
    void OnWorldServerUIBlock(bool isWorldServer);            // makes them grey, or bright again
    List<WorldDisableObjInfo> WorldDisableObjInfos;

    Ref<SceneObject> MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton,
        GyeongmaekObject, RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp;
    List<Ref<SceneObject>> _OffMenuBtn; // the cash shop and the season pass, which can be hidden
    Ref<Text> Menu_Skill;

private:
    struct Wish {
        int Window = 0, iOpenIndex = UsualPage;
    };
    Wish asked; // the window that the server has been asked for, and its page
};
