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
    struct Question {
        enum_BtnType btnType;
        std::string title, content1, content2 = {}, var = {}, leftBtn, rightBtn;
    };
    void ConfirmWin(const Question& question, Delegate_ConfirmReceive_Type1 dele);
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
    void AskToQuit();                   // asked once more, it ends the client
    void ForceQuit();
    static bool IsAsking();

    Ref<PCQuitConfirm> Confirm;
    bool _QuitConfirmed = true; // false only while the question waits for its answer: see IsAsking

protected:
    void Created() override;
    void Step() override;
};
