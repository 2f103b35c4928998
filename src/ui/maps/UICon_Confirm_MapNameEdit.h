// Asks for a name.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/UICon.h"

class InputField;
class Text;

using Dele_UICon_Confirm_MapNameEdit_CallBack = Callback<void(bool bConfirm, const std::string& StrTitle)>;

struct NameQuestion {
    std::string Title, Explain;
    int Limit = 0;    // letters
    std::string Text; // what the field contains at first
    std::string Hint; // shown while the field is empty
};

class UICon_Confirm_MapNameEdit : public UICon {
public:
    void Set(Dele_UICon_Confirm_MapNameEdit_CallBack callBack, const NameQuestion& question);
    void Set_InputFieldText(const std::string& text);
    void ClickConfirm() { Confirm(true); }
    void ClickCancle() { Confirm(false); }
    void Confirm(bool bConfirm); // answers, then closes

    Ref<Text> _Text_Title, _Text_Explain, _Text_Confirm, _Text_Cancle;
    Ref<InputField> _InputField;
    Dele_UICon_Confirm_MapNameEdit_CallBack dele_CallBack;
};
