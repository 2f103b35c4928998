// Ends the client. Who closes its window is asked first, from the first picture on; a yes, or a second press on the
// cross, ends it.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

class Text;
enum class enum_BtnType : int32_t;

// The question. It needs neither the window manager nor a connection.
class PCQuitConfirm : public Component {
public:
    // "|" in the contents begins a new line; what is empty isn't shown.
    void ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                    const std::string& content2, const std::string& var, const std::string& title,
                    const std::string& leftBtn, const std::string& rightBtn);
    void Click_LeftBtn() { Answer(false); } // no
    void Click_RightBtn() { Answer(true); }

    Ref<Text> Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn;
    Ref<SceneObject> VarCon, LeftBtn, RightBtn;

    PCQuitConfirm() : Component(Steps::None) {}

private:
    void Answer(bool confirm);
    Delegate_ConfirmReceive_Type1 Receive;
};

class PCQuitManager : public Component {
public:
    static Ref<PCQuitManager> Instance; // the one made last
    bool AskToQuit();                   // asked once more, it ends the client. True: it takes care of it
    void ForceQuit();
    static bool IsAsking();

    Ref<PCQuitConfirm> Confirm;
    bool _QuitConfirmed = true; // not while the player is asked

protected:
    void Created() override;
    void Step() override;
};
