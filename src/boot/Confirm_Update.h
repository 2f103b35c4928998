// Panels of the start that have no window manager yet.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

class Text;
enum class enum_BtnType : int32_t;

using Delegate_ConfirmReceive_Update = std::function<void(bool confirm)>;

// A notice with two texts, a value and up to two buttons. "|" breaks the lines of the texts.
class Confirm_Update : public Component {
public:
    void Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
                 const std::string& content2, const std::string& var, const std::string& title = "baseValue",
                 const std::string& leftBtn = "baseValue", const std::string& rightBtn = "baseValue");
    void Click_LeftBtn();
    void Click_RightBtn();
    void Close() { Object().SetActive(false); }

    Ref<Text> Text_Title, Text_Content1, Text_Content2, Text_Var, Text_LeftBtn, Text_RightBtn;
    Ref<SceneObject> VarCon, LeftBtn, RightBtn;
    Delegate_ConfirmReceive_Update Receive;

    Confirm_Update() : Component(Steps::None) {}

private:
    void Answer(bool confirm);
};
