// Asks the player who closes the client's window whether he wants to quit, even before he has logged in. The client
// ends if he agrees or closes the window again.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

class Text;
enum class enum_BtnType : int32_t;

// The dialog with that question. It works without the window manager and without a connection.
class PCQuitConfirm : public Component {
public:
    // "|" in the contents starts a new line. Labels without a text are hidden.
    struct Question {
        enum_BtnType btnType;
        std::string title, content1, content2 = {}, var = {}, leftBtn, rightBtn;
    };
    void ConfirmWin(const Question& question, Delegate_ConfirmReceive_Type1 dele);
    void Click_LeftBtn() { Answer(false); } // answers no
    void Click_RightBtn() { Answer(true); }
    bool IsOpen() const { return static_cast<bool>(Receive); }

    Ref<Text> Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn;
    Ref<SceneObject> VarCon, LeftBtn, RightBtn;

    PCQuitConfirm() : Component(Steps::None) {}

private:
    void Answer(bool confirm);
    Delegate_ConfirmReceive_Type1 Receive; // waits for the answer; empty while nothing is asked
};

class PCQuitManager : public Component {
public:
    static Ref<PCQuitManager> Instance; // the newest one
    void AskToQuit();                   // if the question is open already, ends the client
    void ForceQuit();
    static bool IsAsking();

    Ref<PCQuitConfirm> Confirm;

protected:
    void Created() override;
    void Step() override;
};
